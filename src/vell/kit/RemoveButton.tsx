import type { IconComponent } from '@/services/overlays'
import { Button } from './Button'
import { css } from './css'
import type { StylePart } from './css'
import { IconDelete } from './icons/IconDelete'
import type { TouchableProps } from './Touchable'
import { useNoteRemoval } from './touch/strayPress'

type Props = Pick<TouchableProps, 'hitSlop' | 'onPress'> & {
  /** For screen readers: what it removes. */
  label: string
  Icon?: IconComponent
  iconSize?: number
  iconStyle?: StylePart
  style?: StylePart
}

/** In a row: takes it out, and the next one moves under the finger. */
export function RemoveButton({
  label,
  Icon = IconDelete,
  iconSize = 20,
  iconStyle = 'text-3',
  style = 'ml-12',
  hitSlop = 12,
  onPress,
}: Props) {
  useNoteRemoval()
  return (
    <Button type="flat" aria-label={label} hitSlop={hitSlop} style={style} onPress={onPress}>
      <Icon width={iconSize} height={iconSize} style={css(iconStyle)} />
    </Button>
  )
}
