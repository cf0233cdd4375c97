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

/** Stands in the plain storage for a text that the encrypted one keeps. */
const KEPT = '{}'

async function keep(key: string, text: string) {
  await SecureStore.setItemAsync(key, text, options)
  await AsyncStorage.setItem(key, KEPT)
}

/** The system's encrypted store, for tokens: short texts under keys of letters, digits, ".", "-" and "_". */
export const {
  getText: getSecret,
  setText: setSecret,
  removeText: removeSecret,
} = inOrder({
  async getText(key) {
    const plain = await AsyncStorage.getItem(key)
    if (plain === KEPT) return SecureStore.getItemAsync(key, options)
    // An older release kept the text itself there. Without room for it now, the next reading moves it.
    if (plain !== null) await keep(key, plain).catch(() => undefined)
    // Where there is nothing, iOS may still hold the secret of an app that was deleted.
    return plain
  },
  setText: keep,
  async removeText(key) {
    await SecureStore.deleteItemAsync(key, options)
    await AsyncStorage.removeItem(key)
  },
})

/** Only a browser runs the app several times over one storage. */
export const isShared = false
export const onOtherTab = (_hear: () => void) => undefined
