import { randomUUID } from 'node:crypto'
import { Refusal } from './refusal'
import { accounts, type Account } from './seed/accounts'
import { switches } from './seed/switches'
import type { Key } from './store'

type Session = { accountId: Key; replaced: boolean }

const sessions = new Map<string, Session>()

/** The bare token of an Authorization header, whose first word is the token's type. */
const tokenOf = (authorization: string | null) => authorization?.trim().split(/\s+/).pop() ?? ''

export function startSession(account: Account) {
  if (switches.singleLogin) {
    for (const session of sessions.values()) session.replaced ||= session.accountId === account.id
  }
  const token = randomUUID()
  sessions.set(token, { accountId: account.id, replaced: false })
  return token
}

export const endSession = (authorization: string | null) => sessions.delete(tokenOf(authorization))

/** Who is calling, or the refusals that make the app log out. */
export function accountOfToken(authorization: string | null) {
  const session = sessions.get(tokenOf(authorization))
  const account = accounts.find(session?.accountId)
  if (!session || !account) throw new Refusal(4001, '登录已失效，请重新登录')
  if (session.replaced) throw new Refusal(4002, '您的账号已在其他地方登录。')
  return account
}
