import type { IconComponent } from '@/services/overlays'
import { Button } from '../Button'
import { css } from '../css'
import type { StylePart } from '../css'
import { IconDelete } from '../icons/IconDelete'
import type { TouchableProps } from '../Touchable'
import { removal } from './removal'

type Props = Pick<TouchableProps, 'hitSlop' | 'onPress'> & {
  /** For screen readers: what it removes. */
  label: string
  Icon?: IconComponent
  iconStyle?: StylePart
}

/** At the end of a row: takes it out. */
export const RemoveButton = ({
  label,
  Icon = IconDelete,
  iconStyle = 'text-3',
  hitSlop = 12,
  onPress,
}: Props) => (
  <Button type="flat" aria-label={label} hitSlop={hitSlop} style="ml-12" {...removal(onPress)}>
    <Icon width={20} height={20} style={css(iconStyle)} />
  </Button>
)
