import AsyncStorage from '@react-native-async-storage/async-storage'
import { inOrder } from './inOrder'

export const { getText, setText, removeText } = inOrder({
  getText: (key) => AsyncStorage.getItem(key),
  setText: (key, text) => AsyncStorage.setItem(key, text),
  removeText: (key) => AsyncStorage.removeItem(key),
})

export { getSecret, removeSecret, setSecret } from './secrets'

/** Only a browser runs the app several times over one storage. */
export const isShared = false
export const onOtherTab = (_hear: () => void) => undefined
