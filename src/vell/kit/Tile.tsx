import { css } from './css'
import { PressBox } from './PressBox'
import type { TouchableProps } from './Touchable'

/** A block inside a card: grey to be read, in the brand's pale colour when a press opens it. */
export function Tile({ style, ...props }: TouchableProps) {
  const ground = props.onPress && !props.disabled ? 'bg-brand-5' : 'bg-fill-1'
  return <PressBox {...props} style={css('rounded-8 pa-12', ground, style)} />
}
