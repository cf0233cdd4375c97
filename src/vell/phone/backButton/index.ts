import { BackHandler as SystemBackButton, Keyboard, TextInput } from 'react-native'
import { isAndroid } from '../platform'
import type { BackHandler } from './types'

/** So many ms may pass until the keyboard of the next field is there. */
const CHANGE = 300

/**
 * Android's Back button closes an open keyboard first, but its field keeps the focus: `onBlur` never comes, and `focus()`,
 * which does nothing on such a field, could not bring the keyboard back.
 */
function leaveClosedField() {
  const field = TextInput.State.currentlyFocusedInput()
  setTimeout(() => {
    // A slow phone may still be bringing the keyboard of another field.
    if (!Keyboard.isVisible() && field === TextInput.State.currentlyFocusedInput()) field?.blur()
  }, CHANGE)
}
if (isAndroid) Keyboard.addListener('keyboardDidHide', leaveClosedField)

type Press = { timeStamp: number }
let last: { press?: Press; heard: number; isRepeated: boolean } = { heard: -Infinity, isRepeated: false }

/** A busy phone reports presses late. Who presses again before the app has heard the first one means one step, not two. */
function isRepeated(press?: Press) {
  if (press && press !== last.press)
    last = { press, heard: performance.now(), isRepeated: press.timeStamp < last.heard }
  return last.isRepeated
}

/** The newest handler is asked first; a press that none takes leaves the app. Returns the way to stop listening. */
export function onBackPress(handler: BackHandler) {
  const subscription = SystemBackButton.addEventListener(
    'hardwareBackPress',
    (press?: Press) => isRepeated(press) || handler(),
  )
  return () => subscription.remove()
}
