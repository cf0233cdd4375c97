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

/** Older releases kept the login here, and so does this one on an Android phone that can read nothing encrypted again. */
const unencrypted: TextStore = {
  getText: (key) => AsyncStorage.getItem(key),
  setText: (key, text) => AsyncStorage.setItem(key, text),
  removeText: (key) => AsyncStorage.removeItem(key),
}

// Some Android phones lose the key that encrypts the login, and expo-secure-store goes on asking for it. A second key mostly
// works.
const encryptedStores = isAndroid ? [encrypted(), encrypted({ keychainService: 'second' })] : [encrypted()]
const allStores = [...encryptedStores, unencrypted]

/** Writes into the first store that gives the text back: some phones write what they can't read again. */
async function writeToFirstGood(
  key: string,
  text: string,
  [store, ...others]: TextStore[],
): Promise<TextStore | undefined> {
  try {
    await store?.setText(key, text)
    if ((await store?.getText(key)) === text) return store
    throw new Error('The phone has lost what it was given to keep')
  } catch (error) {
    if (!others.length) throw error
    return writeToFirstGood(key, text, others)
  }
}

const removeFrom = (stores: TextStore[], key: string) =>
  Promise.all(stores.map((store) => store.removeText(key)))

/** Leaves the text in one store only. */
async function write(key: string, text: string) {
  // Where both keys fail, an Android phone keeps the login unencrypted: else each start would ask for an SMS code.
  const used = await writeToFirstGood(key, text, isAndroid ? allStores : encryptedStores)
  await removeFrom(
    allStores.filter((store) => store !== used),
    key,
  )
}

async function encryptOld(key: string) {
  const text = await unencrypted.getText(key)
  if (text !== null) await write(key, text)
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

async function readEncrypted(key: string) {
  const failures: unknown[] = []
  for (const store of encryptedStores) {
    try {
      const text = await patiently(() => store.getText(key))
      if (text !== null) return text
    } catch (error) {
      failures.push(error)
    }
  }
  if (failures.length) throw failures[0]
  return null
}

const queue = queueByKey()

/**
 * For tokens, which the system's encrypted store keeps: short texts under keys of letters, digits, ".", "-" and "_". Fails
 * where the phone can't read that store any more.
 */
export const getSecret = (key: string) =>
  queue(key, async () => {
    const text = await unencrypted.getText(key)
    if (text !== null) {
      queue(key, () => encryptOld(key)).catch(() => undefined) // nobody waits for it, and the next reading tries again
      return text
    }
    if ((await AsyncStorage.getAllKeys()).length) return readEncrypted(key)
    // iOS holds the secrets of an app that was deleted. The new one finds no storage yet when it first asks for them.
    await removeFrom(encryptedStores, key)
    return null
  })

export const setSecret = (key: string, text: string) => queue(key, () => write(key, text))

export const removeSecret = (key: string) => queue(key, async () => void (await removeFrom(allStores, key)))
