import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { useEvent } from '@/kit/hooks/useEvent'
import { Image } from '@/kit/Image'
import { Spinner } from '@/kit/Spinner'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { useOpenedFile } from './useOpenedFile'
import type { Opened } from './useOpenedFile'

type Props = Pick<Opened, 'renew'> & {
  source?: { uri?: string } | null
  /** The picture's index in the list. */
  index?: number
}

/** A whole picture on a black ground, which can be turned. */
export function AttachmentImageViewer({ source, renew, index = 0 }: Props) {
  const [angle, setAngle] = useState(0)
  const { address, state, retry, onLoad, onError } = useOpenedFile({ uri: source?.uri, renew })
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  useEvent('to-roatt-event', (turned) => {
    if (turned.index === index) setAngle((before) => (before + 90) % 360)
  })

  // Lying on its side, the picture has the room's width for its height.
  const isOnSide = angle % 180 !== 0
  return (
    // Takes no touches: when the picture is swiped, a browser would drag it away as a file.
    <View
      pointerEvents={state === 'failed' ? 'auto' : 'none'}
      style="flex-1 bg-black hidden items-center justify-center"
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {state === 'loading' || state === 'asking' ? (
        <Spinner width={24} height={24} style="absolute text-white" />
      ) : null}
      {state === 'failed' ? (
        <Empty type="error">
          <Text style="text-14 text-white">图片无法打开</Text>
          {retry ? (
            <Button size="md" type="secondary" style="mt-16" onPress={retry}>
              重新加载
            </Button>
          ) : null}
        </Empty>
      ) : width && state !== 'asking' ? (
        <Image
          source={address}
          onLoad={onLoad}
          onError={onError}
          alt={`第${index + 1}张图片`}
          width={isOnSide ? height : width}
          height={isOnSide ? width : height}
          style="bg-transparent"
          // Turns the box, not the picture: iPhones would draw that as small as it was upright, and blurred.
          containerStyle={{ transform: [{ rotate: `${angle}deg` }] }}
        />
      ) : null}
    </View>
  )
}
