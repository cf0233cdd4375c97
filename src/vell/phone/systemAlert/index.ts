import { Alert } from 'react-native'
import { comeToFront } from '../appState'

/**
 * The system's own dialog. Gives the index of the pressed button, -1 when it was closed otherwise. Android never shows
 * one that is asked for while another app is in front, so it waits for the return.
 */
export async function systemAlert(title: string, message = '', buttons = ['确定']) {
  await comeToFront()
  return new Promise<number>((resolve) =>
    Alert.alert(
      title,
      message,
      buttons.map((text, index) => ({ text, onPress: () => resolve(index) })),
      { cancelable: true, onDismiss: () => resolve(-1) },
    ),
  )
}
