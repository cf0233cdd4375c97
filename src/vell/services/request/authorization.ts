import { getSecret, removeSecret, setSecret } from '@/phone/keyValueStore'

export const TOKEN_KEY = 'TOKEN_KEY'
export const TOKEN_TYPE_KEY = 'TOKEN_TYPE_KEY'

async function read(key: string) {
  try {
    const { value } = JSON.parse((await getSecret(key)) ?? '{}') as { value?: unknown }
    return typeof value === 'string' ? value : ''
  } catch {
    return '' // An unreadable token is none: the user logs in again.
  }
}

export const readToken = () => read(TOKEN_KEY)

export async function saveToken(token: string, type: string) {
  await Promise.all([
    setSecret(TOKEN_KEY, JSON.stringify({ value: token })),
    setSecret(TOKEN_TYPE_KEY, JSON.stringify({ value: type })),
  ])
}

export const removeToken = () => Promise.all([removeSecret(TOKEN_KEY), removeSecret(TOKEN_TYPE_KEY)])

/** The whole Authorization value: type and token, without what is missing. */
export async function getAuthorization() {
  const parts = await Promise.all([read(TOKEN_TYPE_KEY), readToken()])
  return parts.filter(Boolean).join(' ')
}
