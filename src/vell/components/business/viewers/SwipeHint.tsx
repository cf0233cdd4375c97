import { useEffect, useState } from 'react'
import { css } from '@/kit/css'
import { IconFileViewerColorful } from '@/kit/icons/IconFileViewerColorful'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { storage } from '@/services/storage'

const key = 'attachment-viewer-touched'

/** Shows how to reach the other files, until the user has tapped it once. */
export function SwipeHint() {
  const [isShown, setIsShown] = useState(false)
  useEffect(() => {
    storage.getItem(key).then(
      (isTouched) => setIsShown(isTouched !== true),
      () => undefined,
    )
  }, [])

  if (!isShown) return null
  const dismiss = () => {
    storage.setItem(key, true)
    setIsShown(false)
  }
  return (
    <Touchable
      effectless
      onPress={dismiss}
      style={css('absolute top-0 bottom-0 left-0 right-0 items-center justify-center gap-16', {
        backgroundColor: 'rgba(0,0,0,0.7)',
      })}
    >
      <IconFileViewerColorful />
      <Text style="text-white text-16">左右滑动，查看多个文件</Text>
    </Touchable>
  )
}
