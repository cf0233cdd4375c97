import { isAndroid, isIOS } from '@/phone/platform'
import { styleVariables } from '../css'
import type { Style } from '../css'

/** What each text field has, whoever draws it. */
export const fieldColors = {
  placeholderTextColor: styleVariables.color3,
  // Android draws this colour opaque behind the letters, others let the background shine through.
  selectionColor: isAndroid ? styleVariables.colorBrand4 : styleVariables.colorPrimary,
  cursorColor: styleVariables.colorPrimary,
  selectionHandleColor: styleVariables.colorPrimary,
}

/**
 * iPhones reuse their native text fields. One that has held several lines keeps their line height, and the next text stands
 * too low in it, unless that brings a line height of its own.
 */
export const oneLine = ({ fontSize = 14 }: Style) => isIOS && { lineHeight: 1.2 * fontSize }
