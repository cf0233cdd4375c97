import { isAndroidPhone, isIOS } from '@/phone/platform'
import { styleVariables } from '../css'
import type { Style } from '../css'

/** What each text field has, whoever draws it. */
export const fieldColors = {
  placeholderTextColor: styleVariables.color3,
  // Android lays it under the letters as it is, others let the ground through.
  selectionColor: isAndroidPhone ? styleVariables.colorBrand4 : styleVariables.colorPrimary,
  cursorColor: styleVariables.colorPrimary,
  selectionHandleColor: styleVariables.colorPrimary,
}

/**
 * An iPhone uses its fields again. One that has held several lines goes on with their height, and what stands in it lies
 * too low, unless the line has a height of its own: that of the letters.
 */
export const oneLine = ({ fontSize = 14 }: Style) => isIOS && { lineHeight: 1.2 * fontSize }
