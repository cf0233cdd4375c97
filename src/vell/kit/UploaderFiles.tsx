/*
 * Lists files by name, each with a delete button, below a button that adds more. The state comes
 * from useUploader: files and keys are read by the same index, and that index goes back to
 * onDeletePress. The ref receives the shared quietHandle, not a native view.
 */
import { memo, useImperativeHandle } from 'react'
import type { Ref } from 'react'
import { Button } from './Button'
import { useUploader } from './hooks/useUploader'
import type { UploaderOptions } from './hooks/useUploader'
import { IconCloseCircleFilled } from './icons/IconCloseCircleFilled'
import { RemoveButton } from './RemoveButton'
import { quietHandle } from './shared/quietHandle'
import type { QuietHandle } from './shared/quietHandle'
import { Text } from './Text'
import { View } from './View'

export type UploaderProps = UploaderOptions & { ref?: Ref<QuietHandle>; 'aria-label'?: string }

function Files({ ref, ...options }: UploaderProps) {
  // A full list loses only the add button; a locked one loses the delete buttons too, so just the
  // names remain.
  const { files, keys, isMax, disabled, onAddPress, onDeletePress } = useUploader(options)
  useImperativeHandle(ref, () => quietHandle)
  return (
    <View style="gap-12">
      {isMax || disabled ? null : (
        <Button type="secondary" size="xxl" onPress={onAddPress}>
          上传文件
        </Button>
      )}
      {files.map(({ name }, index) => (
        <View key={keys[index]} style="row items-center">
          <Text numberOfLines={1} style="flex-1 text-1 text-14">
            {name}
          </Text>
          {disabled ? null : (
            <RemoveButton
              label={`删除${name ?? ''}`}
              Icon={IconCloseCircleFilled}
              iconStyle="text-2"
              onPress={() => onDeletePress(index)}
            />
          )}
        </View>
      ))}
    </View>
  )
}

/** Documents and photos, listed by their names. */
export const UploaderFiles = memo(Files)
