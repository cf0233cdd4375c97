import { BackHandler as SystemBackButton, Keyboard, TextInput } from 'react-native'
import { isAndroid } from '../platform'
import type { BackHandler } from './types'

/** So many ms may pass until the keyboard of the next field is there. */
const CHANGE = 300

/**
 * The button closes an open keyboard first, and the system leaves the focus in its field: nobody would hear that the
 * user is done there, and a field that has the focus can't be given it, and with it the keyboard, again.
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

/** Who presses again before a busy app has heard of the first time means the same step: else he would lose a form. */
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
