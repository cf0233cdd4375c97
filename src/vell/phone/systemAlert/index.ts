import { Alert } from 'react-native'
import { comeToFront, nextReturn } from '../appState'
import { oneByOne } from '../oneByOne'

const inTurn = oneByOne()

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
    void inTurn(async () => {
      await comeToFront()
      const pressed = show()
      answer(pressed)
      await Promise.race([pressed, nextReturn()]) // one that was lost as the user left holds up no other
    })
  })
}
