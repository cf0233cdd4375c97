import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import { isAndroid } from '../platform'
import { sleep } from '../sleep'
import { queueByKey } from './inOrder'
import type { TextStore } from './types'

function encrypted(service: { keychainService?: string } = {}): TextStore {
  // Readable after the first unlock, so that a push tap can start the app on a locked phone.
  const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK, ...service }
  return {
    getText: (key) => SecureStore.getItemAsync(key, options),
    setText: (key, text) => SecureStore.setItemAsync(key, text, options),
    removeText: (key) => SecureStore.deleteItemAsync(key, options),
  }
}

/** The app's own storage, where older releases kept the login. */
const plain: TextStore = {
  getText: (key) => AsyncStorage.getItem(key),
  setText: (key, text) => AsyncStorage.setItem(key, text),
  removeText: (key) => AsyncStorage.removeItem(key),
}

// Some Android phones lose the key that encrypts the login, and the library goes on asking for it. A second one mostly works.
const safes = isAndroid ? [encrypted(), encrypted({ keychainService: 'second' })] : [encrypted()]
const places = [...safes, plain]

/** Tries one place after the other. Some phones write what they can't read again. */
async function put(
  key: string,
  text: string,
  [place, ...others]: TextStore[],
): Promise<TextStore | undefined> {
  try {
    await place?.setText(key, text)
    if ((await place?.getText(key)) === text) return place
    throw new Error('The phone has lost what it was given to keep')
  } catch (error) {
    if (!others.length) throw error
    return put(key, text, others)
  }
}

const removeFrom = (from: TextStore[], key: string) => Promise.all(from.map((place) => place.removeText(key)))

async function keep(key: string, text: string) {
  // Where both keys fail, an Android phone keeps the login unencrypted: else each start would ask for an SMS code.
  const home = await put(key, text, isAndroid ? places : safes)
  await removeFrom(
    places.filter((place) => place !== home),
    key,
  )
}

async function move(key: string) {
  const text = await plain.getText(key)
  if (text !== null) await keep(key, text)
}

/** The encrypted store may fail for a moment: that doesn't mean that there is no login. */
async function patiently<Result>(read: () => Promise<Result>) {
  for (const pause of [100, 300, 900]) {
    try {
      return await read()
    } catch {
      await sleep(pause)
    }
  }
  return read()
}

async function find(key: string) {
  const failures: unknown[] = []
  for (const safe of safes) {
    try {
      const text = await patiently(() => safe.getText(key))
      if (text !== null) return text
    } catch (error) {
      failures.push(error)
    }
  }
  if (failures.length) throw failures[0]
  return null
}

const queue = queueByKey()

/** The system's encrypted store, for tokens: short texts under keys of letters, digits, ".", "-" and "_". */
export const getSecret = (key: string) =>
  queue(key, async () => {
    const text = await plain.getText(key)
    if (text !== null) {
      queue(key, () => move(key)).catch(() => undefined) // nobody waits for it, and the next reading tries again
      return text
    }
    if ((await AsyncStorage.getAllKeys()).length) return find(key)
    // iOS holds the secrets of an app that was deleted. The new one finds no storage yet when it first asks for them.
    await removeFrom(safes, key)
    return null
  })

export const setSecret = (key: string, text: string) => queue(key, () => keep(key, text))

export const removeSecret = (key: string) => queue(key, async () => void (await removeFrom(places, key)))
