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

/** The newest handler is asked first; a press that none takes leaves the app. Returns the way to stop listening. */
export function onBackPress(handler: BackHandler) {
  const subscription = SystemBackButton.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}
