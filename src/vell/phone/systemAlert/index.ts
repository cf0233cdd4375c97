import { Alert } from 'react-native'
import { comeToFront, nextReturn } from '../appState'

let last: Promise<unknown> = Promise.resolve()

/**
 * The system's own dialog. Gives the index of the pressed button, -1 when it was closed otherwise. Android never shows
 * one that is asked for while another app is in front, and closes the one that stands when another comes: each waits.
 */
export function systemAlert(title: string, message = '', buttons = ['确定']) {
  const show = () =>
    new Promise<number>((resolve) =>
      Alert.alert(
        title,
        message,
        buttons.map((text, index) => ({ text, onPress: () => resolve(index) })),
        { cancelable: true, onDismiss: () => resolve(-1) },
      ),
    )
  return new Promise<number>((answer) => {
    last = last.then(comeToFront).then(() => {
      const pressed = show()
      answer(pressed)
      return Promise.race([pressed, nextReturn()]) // one that was lost as the user left holds up no other
    })
  })
}
