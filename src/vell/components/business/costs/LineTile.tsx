import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { Image } from '@/kit/Image'
import { RemoveButton } from '@/kit/RemoveButton'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Props = {
  title?: string | null
  /** Follows the title on its line. */
  titleEnd?: ReactNode
  /** The first one stands beside the line and opens all of them. */
  photos?: readonly (FileRecord | null)[] | null
  children?: ReactNode
  onPress?: () => void
  onDelete?: () => void
}

/** One line of a list: its photos, what is known of it, and the button that removes it. */
export function LineTile({ title, titleEnd, photos, children, onPress, onDelete }: Props) {
  const Body = onPress ? Touchable : View
  return (
    <View style="row items-start pv-12">
      {photos === undefined ? null : <Photos files={listOf(photos)} />}
      <Body style="flex-1 gap-4 min-height-24" onPress={onPress}>
        <View style="row items-center gap-8">
          <Text numberOfLines={1} style={css('text-500', { flexShrink: 1 })}>
            {title || '-'}
          </Text>
          {titleEnd}
        </View>
        {children}
      </Body>
      {onDelete ? <RemoveButton label={`删除${title ?? ''}`} onPress={onDelete} /> : null}
    </View>
  )
}

const Photos = ({ files }: { files: FileRecord[] }) => (
  <Image
    source={files[0]}
    sourceSet={files.length ? files : undefined}
    resizeMode="cover"
    containerStyle="mr-12 rounded-4 overflow-hidden"
    style="width-48 height-48"
  />
)
