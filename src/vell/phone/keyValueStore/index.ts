import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import { inOrder } from './inOrder'

export const { getText, setText, removeText } = inOrder({
  getText: (key) => AsyncStorage.getItem(key),
  setText: (key, text) => AsyncStorage.setItem(key, text),
  removeText: (key) => AsyncStorage.removeItem(key),
})

// Readable after the first unlock, so that a push tap can start the app on a locked phone.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }

/** The system's encrypted store, for tokens: short texts under keys of letters, digits, ".", "-" and "_". */
export const {
  getText: getSecret,
  setText: setSecret,
  removeText: removeSecret,
} = inOrder({
  getText: (key) => SecureStore.getItemAsync(key, options),
  setText: (key, text) => SecureStore.setItemAsync(key, text, options),
  removeText: (key) => SecureStore.deleteItemAsync(key, options),
})

/** Only a browser runs the app several times over one storage. */
export const isShared = false
export const onOtherTab = (_hear: () => void) => undefined
