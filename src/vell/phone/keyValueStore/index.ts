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

async function keep(key: string, text: string) {
  await SecureStore.setItemAsync(key, text, options)
  await AsyncStorage.removeItem(key)
}

async function remove(key: string) {
  await SecureStore.deleteItemAsync(key, options)
  await AsyncStorage.removeItem(key)
}

/** The system's encrypted store, for tokens: short texts under keys of letters, digits, ".", "-" and "_". */
export const {
  getText: getSecret,
  setText: setSecret,
  removeText: removeSecret,
} = inOrder({
  async getText(key) {
    // An older release kept the text itself there. Without room for it now, the next reading moves it.
    const plain = await AsyncStorage.getItem(key)
    if (plain !== null) await keep(key, plain).catch(() => undefined)
    // iOS holds the secrets of an app that was deleted. The new one finds no storage yet when it first asks for them.
    else if (!(await AsyncStorage.getAllKeys()).length) await remove(key)
    return plain ?? SecureStore.getItemAsync(key, options)
  },
  setText: keep,
  removeText: remove,
})

/** Only a browser runs the app several times over one storage. */
export const isShared = false
export const onOtherTab = (_hear: () => void) => undefined
