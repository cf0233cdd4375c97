import { isIOS } from '../platform'
import { programOf } from '../program'
import type { AliasResult, PushNotification, PushOptions, PushProgram } from './types'

export type { AliasResult, PushNotification } from './types'

const program = () => programOf<PushProgram>('push')

/** Without the push program nothing is sent and no listener is ever called. */
export const push = {
  setAuth: (isAllowed: boolean) => program()?.setAuth?.(isAllowed),
  init: (options: PushOptions) => program()?.init?.(options),
  setAlias: (sequence: number, alias: string) => program()?.setAlias?.(sequence, alias),
  deleteAlias: (sequence: number) => program()?.deleteAlias?.(sequence),
  getRegistrationId: async () => (await program()?.getRegistrationId?.()) ?? '',
  onNotification: (listener: (notification: PushNotification) => void) =>
    program()?.onNotification?.(listener),
  onAlias: (listener: (result: AliasResult) => void) => program()?.onAlias?.(listener),

  /** The number on the app's icon, and the push program's own count. */
  async setBadge(count: number) {
    program()?.setBadge?.(count)
    if (!isIOS) return // on some Android phones the number would never go away again
    const { setBadgeCountAsync } = await import('expo-notifications')
    await setBadgeCountAsync(count).catch(() => false)
  },
}
