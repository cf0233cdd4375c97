import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import type { SecureStoreOptions } from 'expo-secure-store'
import { getSecret, removeSecret, setSecret } from '.'

jest.mock('../platform', () => ({ isAndroid: true }))

type Faults = Record<string, { write?: number; read?: number }>
/** How often each key of the phone's keystore fails from now on, to write and to read. */
let faults: Faults = {}

const use = (options: SecureStoreOptions | undefined, way: 'write' | 'read') => {
  const fault = faults[options?.keychainService ?? 'first']
  if (!fault?.[way]) return
  fault[way]--
  throw new Error('Keystore operation failed')
}

const { getItemAsync, setItemAsync } = SecureStore
jest.spyOn(SecureStore, 'getItemAsync').mockImplementation(async (key, options) => {
  const text = await getItemAsync(key, options)
  if (text !== null) use(options, 'read')
  return text
})
jest.spyOn(SecureStore, 'setItemAsync').mockImplementation(async (key, text, options) => {
  use(options, 'write')
  await setItemAsync(key, text, options)
})

async function everywhere() {
  const places = {
    first: await getItemAsync('TOKEN'),
    second: await getItemAsync('TOKEN', { keychainService: 'second' }),
    plain: await AsyncStorage.getItem('TOKEN'),
  }
  return Object.entries(places).filter(([, text]) => text !== null)
}

beforeEach(async () => {
  faults = {}
  await AsyncStorage.clear()
  await AsyncStorage.setItem('store:firstLaunched', '{}')
  await setSecret('TOKEN', 'old')
})

const lost = { write: Infinity, read: Infinity }

it.each<[string, Faults, string]>([
  ['works', {}, 'first'],
  ['has lost its key', { first: lost }, 'second'],
  ['writes what it cannot read', { first: { read: Infinity } }, 'second'],
  ['refuses altogether', { first: lost, second: lost }, 'plain'],
])('a login stays, in one place, on a phone whose keystore %s', async (_, broken, place) => {
  faults = broken
  await setSecret('TOKEN', 'new')
  for (const _start of [1, 2]) expect(await getSecret('TOKEN')).toBe('new')
  expect(await everywhere()).toEqual([[place, 'new']])
  await removeSecret('TOKEN')
  expect(await getSecret('TOKEN')).toBeNull()
  expect(await everywhere()).toEqual([])
})

it('a keystore that fails for a moment is asked again, and one that goes on failing is no empty one', async () => {
  faults = { first: { read: 2 } }
  expect(await getSecret('TOKEN')).toBe('old')
  faults = { first: { read: Infinity } }
  await expect(getSecret('TOKEN')).rejects.toThrow('Keystore')
})

it('nobody waits for a login to be moved, and it does not come back once its user has left', async () => {
  await removeSecret('TOKEN')
  await AsyncStorage.setItem('TOKEN', 'plain')
  const read = getSecret('TOKEN')
  const left = removeSecret('TOKEN')
  expect(await read).toBe('plain')
  await left
  expect(await getSecret('TOKEN')).toBeNull()
})
