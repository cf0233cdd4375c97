import { processColor } from 'react-native'
import { css, styleVariables } from '../../css'
import type { StylePart } from '../../css'
import type { IconProps } from './Drawing'

/** A mark's colour where its user names none: white, but on a pale ground the primary colour. */
export function markInk({ color, style }: IconProps, look: StylePart) {
  // What has no colour is drawn black.
  const ground = Number(processColor(color ?? css(style || look).color ?? styleVariables.colorBlack))
  const part = (shift: number) => (ground >> shift) & 255
  const isPale = 0.3 * part(16) + 0.59 * part(8) + 0.11 * part(0) > 200
  return isPale ? styleVariables.colorPrimary : styleVariables.colorWhite
}
