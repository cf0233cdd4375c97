/*
 * Draws photos as pressable tiles in a wrapping grid, followed by an add tile while there is room
 * and no lock. useUploader supplies the files and handlers; this component decides labels, sizes
 * and which controls appear. In replaceable mode the photo itself is the control, so it has no
 * delete badge.
 */
import { memo, useImperativeHandle } from 'react'
import type { ReactNode, Ref } from 'react'
import { Button } from './Button'
import { css } from './css'
import type { StylePart } from './css'
import { useUploader } from './hooks/useUploader'
import type { UploaderOptions } from './hooks/useUploader'
import { IconAdd } from './icons/IconAdd'
import { Image } from './Image'
import { DeleteBadge } from './DeleteBadge'
import { quietHandle } from './shared/quietHandle'
import type { QuietHandle } from './shared/quietHandle'
import { View } from './View'

export type UploaderImageProps = UploaderOptions & {
  ref?: Ref<QuietHandle>
  /** Draws what the add tile shows, and makes all tiles wide. */
  renderTrigger?: () => ReactNode
  triggerStyle?: StylePart
  /** For the photos' tiles. */
  imageStyle?: StylePart
  style?: StylePart
  'aria-label'?: string
}

function Photos({
  ref,
  renderTrigger,
  triggerStyle,
  imageStyle,
  style,
  'aria-label': label,
  ...options
}: UploaderImageProps) {
  const { files, keys, isMax, disabled, replaceable, onAddPress, onDeletePress, onFilePress } = useUploader({
    sources: ['photo', 'camera'],
    ...options,
  })
  useImperativeHandle(ref, () => quietHandle)
  // A custom trigger widens the photos as well as the add tile. imageStyle touches photos only,
  // triggerStyle the add tile only.
  const tile = css(styles.tile, renderTrigger ? 'width-120 height-80' : 'width-72 height-72')
  const photo = css(tile, imageStyle)
  // With the label 身份证人像面 a photo reads 更换身份证人像面, or 查看身份证人像面 when locked. The add tile puts 上传 in
  // front unless the label already starts with 上传 or 添加.
  return (
    <View style={css('row wrap gap-16', style)}>
      {files.map((file, index) => (
        <View key={keys[index]}>
          <Button
            type="flat"
            aria-label={`${replaceable && !disabled ? '更换' : '查看'}${label ?? '图片'}`}
            style={photo}
            onPress={() => onFilePress(file)}
          >
            <Image source={file} style={photo} />
          </Button>
          {replaceable || disabled ? null : <DeleteBadge onPress={() => onDeletePress(index)} />}
        </View>
      ))}
      {disabled || isMax ? null : (
        <Button
          type="flat"
          aria-label={/^(上传|添加)/.test(label ?? '') ? label : `上传${label ?? '图片'}`}
          style={css(tile, 'bg-brand-5', triggerStyle)}
          onPress={onAddPress}
        >
          {renderTrigger ? renderTrigger() : <IconAdd width={30} height={30} style={css('text-primary')} />}
        </Button>
      )}
    </View>
  )
}

/**
 * Photos reads this constant only when it renders, after the module has loaded, so it may stand
 * below.
 */
const styles = css.create({ tile: 'bg-light-grey rounded-4 items-center justify-center overflow-hidden' })

/** A grid of photos with a tile that adds one. */
export const UploaderImage = memo(Photos)
