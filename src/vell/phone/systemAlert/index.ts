import { Alert } from 'react-native'

/** The system's own dialog. Gives the index of the pressed button, -1 when it was closed otherwise. */
export const systemAlert = (title: string, message = '', buttons = ['确定']) =>
  new Promise<number>((resolve) =>
    Alert.alert(
      title,
      message,
      buttons.map((text, index) => ({ text, onPress: () => resolve(index) })),
      { cancelable: true, onDismiss: () => resolve(-1) },
    ),
  )
