import { getSecret, isShared, removeSecret, setSecret } from '@/phone/keyValueStore'
import { recordIn } from '../recordIn'

export const TOKEN_KEY = 'TOKEN_KEY'
export const TOKEN_TYPE_KEY = 'TOKEN_TYPE_KEY'

async function read(key: string) {
  // An unreadable token is none: the user logs in again.
  const { value } = recordIn(await getSecret(key).catch(() => undefined))
  return typeof value === 'string' ? value : ''
}

type Login = { token: string; type: string }

/** The login in use. It lasts until the app ends, also where the phone could not store it. */
let login: Login | undefined
/** The token that was last stored here, or found in the storage: where another one stands, another tab has changed it. */
let storedToken = ''
let writing: Promise<unknown> = Promise.resolve()

async function load(): Promise<Login> {
  const [token, type] = await Promise.all([read(TOKEN_KEY), read(TOKEN_TYPE_KEY)])
  if (login) return login // somebody has logged in meanwhile
  storedToken = token
  login = { token, type }
  return login
}

const current = async () => login ?? load()

export const readToken = async () => (await current()).token

/** False when the device has no room: the login then lasts until the app ends. */
export async function saveToken(token: string, type: string) {
  const before = storedToken
  login = { token, type }
  storedToken = token
  const write = Promise.all([
    setSecret(TOKEN_TYPE_KEY, JSON.stringify({ value: type })),
    setSecret(TOKEN_KEY, JSON.stringify({ value: token })),
  ]).then(
    () => true,
    () => {
      storedToken = before
      return false
    },
  )
  writing = write
  return write
}

export async function removeToken() {
  login = { token: '', type: '' }
  storedToken = ''
  await Promise.all([removeSecret(TOKEN_KEY), removeSecret(TOKEN_TYPE_KEY)])
}

/** The whole Authorization value: type and token, without what is missing. */
export async function getAuthorization() {
  const { type, token } = await current()
  return [type, token].filter(Boolean).join(' ')
}

/** Whether another tab of the browser has logged out, or somebody else in. */
export async function isLoginReplaced() {
  if (!isShared || !login) return false
  await writing
  const expected = storedToken
  return (await read(TOKEN_KEY)) !== expected
}
