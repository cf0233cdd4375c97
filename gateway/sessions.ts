import { createHmac, randomUUID } from 'node:crypto'
import { environments } from './deployment'
import { Refusal } from './refusal'
import { accounts, type Account } from './records/accounts'
import { switches } from './records/switches'
import type { Key } from './store'

type State = 'open' | 'left' | 'replaced'

/** What became of the logins since the start; those from before it go on. */
const sessions = new Map<string, State>()

/** A token tells whose it is and proves it, so that nobody is logged out when the gateway starts anew. */
const sealed = (login: string) =>
  `${login}.${createHmac('sha256', environments.dev.SALT).update(login).digest('base64url')}`

const accountIdOf = (token: string) => token.split('.')[0] as Key

/** The bare token of an Authorization header, whose first word is the token's type. */
const tokenOf = (authorization: string | null) => authorization?.trim().split(/\s+/).pop() ?? ''

export function startSession({ id }: Account) {
  if (switches.singleLogin) {
    for (const [token, state] of sessions) {
      if (state === 'open' && accountIdOf(token) === id) sessions.set(token, 'replaced')
    }
  }
  const token = sealed(`${id}.${randomUUID()}`)
  sessions.set(token, 'open')
  return token
}

export const endSession = (authorization: string | null) => {
  sessions.set(tokenOf(authorization), 'left')
  return true
}

/** Who is calling, or the refusals that make the app log out. */
export function accountOfToken(authorization: string | null) {
  const token = tokenOf(authorization)
  const isGenuine = token === sealed(token.slice(0, token.lastIndexOf('.')))
  const account = isGenuine && sessions.get(token) !== 'left' ? accounts.find(accountIdOf(token)) : undefined
  if (!account) throw new Refusal(4001, '登录已失效，请重新登录')
  if (sessions.get(token) === 'replaced') throw new Refusal(4002, '您的账号已在其他地方登录。')
  return account
}
