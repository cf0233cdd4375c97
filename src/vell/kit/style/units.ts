import { Dimensions, PixelRatio } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { isIOS, isOnPhone } from '@/phone/platform'

export const widestPhone = 480
/** Wider phones get more room, not larger sizes; and a wide window's column is as wide. */
const largestScaled = 430
const smallestText = 0.94

let scale = 1
let textScale = 1
let column = 375

/** The width of the app's column in points: the phone's width, or a phone-wide column in a wide window. */
export const columnWidth = () => column

/** Less than one unit is a line, and no thinner than the screen can draw. */
export const lineWidth = (value: number) =>
  value > 0 && value < 1 ? Math.max(value, 1 / PixelRatio.get()) : value
const rounded = (value: number) => Math.round(value * 100) / 100

/** Design units as points. */
export const unit = (value: number) => (value > 0 && value < 1 ? lineWidth(value) : rounded(value * scale))
/** Design units of a text's size. */
export const textUnit = (value: number) => rounded(value * textScale)

/** Fits all units to a screen that many points wide. */
export function fitUnits(width: number) {
  if (!(width > 0)) return
  column = width > widestPhone ? largestScaled : width
  scale = Math.min(column, largestScaled) / 375
  textScale = Math.max(scale, smallestText)
}

/** A phone that opens like a book may be closed at any time, and sizes stay as they were at the start. */
const closedWidth = isIOS ? 382 : 375
const { width } = Dimensions.get('window')
const { left = 0, right = 0 } = initialWindowMetrics?.insets ?? {}
fitUnits(width > 500 && isOnPhone() ? closedWidth : width - left - right)
