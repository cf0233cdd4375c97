import { Alert } from 'react-native'
import { comeToFront, nextReturn } from '../appState'
import { oneByOne } from '../oneByOne'

const queue = oneByOne()

const showNative = (title: string, message: string, buttons: string[]) =>
  new Promise<number>((resolve) =>
    Alert.alert(
      title,
      message,
      buttons.map((text, index) => ({ text, onPress: () => resolve(index) })),
      { cancelable: true, onDismiss: () => resolve(-1) },
    ),
  )

let show = showNative

/** Takes the place of the system's, as long as the app can draw it. */
export const provideAlert = (own?: typeof show) => void (show = own ?? showNative)

/**
 * The system's own dialog. Gives the index of the pressed button, -1 when it was closed otherwise. Android never shows
 * one that is asked for while another app is in front, and closes the one that stands when another comes: each waits.
 */
export function systemAlert(title: string, message = '', buttons = ['确定']) {
  return new Promise<number>((answer) => {
    void queue(async () => {
      await comeToFront()
      const pressed = show(title, message, buttons)
      answer(pressed)
      await Promise.race([pressed, nextReturn()]) // one that vanished while the app was in the background holds up no other
    })
  })
}
