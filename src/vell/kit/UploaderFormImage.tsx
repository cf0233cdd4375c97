/*
 * Shows the first photo with a delete badge or, when there is none, a button that adds one.
 */
import { memo, useImperativeHandle } from 'react'
import { Button } from './Button'
import { useUploader } from './hooks/useUploader'
import { Image } from './Image'
import { DeleteBadge } from './DeleteBadge'
import { quietHandle } from './shared/quietHandle'
import type { UploaderProps } from './UploaderFiles'
import { View } from './View'

function Photo({ ref, ...options }: UploaderProps) {
  // The options are spread last, so a caller's own sources replace the default pair.
  const { files, disabled, onAddPress, onDeletePress } = useUploader({
    sources: ['photo', 'camera'],
    ...options,
  })
  useImperativeHandle(ref, () => quietHandle)
  // Files behind the first are not drawn. The add button depends on this one being absent, not on
  // isMax, so the two never show together.
  const file = files[0]
  return (
    <View style="row items-center justify-end">
      {file ? (
        <View style="ml-16">
          <Image zoomable source={file} style="width-72 height-72 rounded-4" />
          {disabled ? null : <DeleteBadge onPress={() => onDeletePress(0)} />}
        </View>
      ) : (
        <Button type="secondary" size="md" disabled={disabled} onPress={onAddPress}>
          去拍照
        </Button>
      )}
    </View>
  )
}

/** One photo at the right end of a form's row. */
export const UploaderFormImage = memo(Photo)
