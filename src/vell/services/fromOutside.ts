import { store } from './store'
import type { StoreState } from './stores/state'

type User = Pick<StoreState, 'token' | 'userInfo'>

/** Whether somebody is logged in and loaded. */
export const hasUser = ({ token, userInfo }: User) => Boolean(token) && Object.keys(userInfo ?? {}).length > 0

let waiting: (() => unknown) | undefined

/** Links and messages lead to screens that need a user: the newest waits until one has logged in and is loaded. */
export async function withUser(open: () => unknown) {
  if (hasUser(store.state)) await open()
  else waiting = open
}

export async function openWaiting() {
  const open = waiting
  waiting = undefined
  await open?.()
}
