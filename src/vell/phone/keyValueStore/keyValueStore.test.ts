import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import { getSecret, removeSecret } from '.'
import { inOrder } from './inOrder'

/** A store whose operations take as long as they like, as a phone's do. */
function slowStore() {
  const texts = new Map<string, string>()
  const waits = [30, 1, 10, 1]
  const later = async <Result>(run: () => Result) => {
    await new Promise((resolve) => setTimeout(resolve, waits.shift() ?? 1))
    return run()
  }
  return inOrder({
    getText: (key) => later(() => texts.get(key) ?? null),
    setText: (key, text) =>
      later(() => {
        if (text === 'too long') throw new Error('full')
        texts.set(key, text)
      }),
    removeText: (key) => later(() => void texts.delete(key)),
  })
}

it('applies the operations on a key in the order of the calls', async () => {
  const { getText, setText, removeText } = slowStore()
  const write = setText('TOKEN_KEY', 'new')
  const read = getText('TOKEN_KEY')
  const remove = removeText('TOKEN_KEY')
  const end = getText('TOKEN_KEY')
  await Promise.all([write, remove])
  expect([await read, await end]).toEqual(['new', null])
})

it('goes on after a failed write, which only its own caller hears of', async () => {
  const { getText, setText } = slowStore()
  await setText('flag', '1')
  const failed = setText('flag', 'too long')
  const read = getText('flag')
  await expect(failed).rejects.toThrow('full')
  expect(await read).toBe('1')
})

it('keeps the logins of older releases, and none of an app that was deleted', async () => {
  await AsyncStorage.setItem('USER_INFO_KEY', '{}')
  await AsyncStorage.setItem('TOKEN_KEY', 'plain')
  for (const _ of ['moved', 'read again']) expect(await getSecret('TOKEN_KEY')).toBe('plain')
  expect(await AsyncStorage.getItem('TOKEN_KEY')).toBeNull()
  await removeSecret('TOKEN_KEY')
  expect(await getSecret('TOKEN_KEY')).toBeNull()

  await SecureStore.setItemAsync('TOKEN_KEY', 'encrypted')
  expect(await getSecret('TOKEN_KEY')).toBe('encrypted')
  await AsyncStorage.clear() // as iOS does with a deleted app, whose secrets it keeps
  expect(await getSecret('TOKEN_KEY')).toBeNull()
  await AsyncStorage.setItem('store:firstLaunched', '{}')
  expect(await getSecret('TOKEN_KEY')).toBeNull()
})
