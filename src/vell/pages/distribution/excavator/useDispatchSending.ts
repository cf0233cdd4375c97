import { useSubmit } from '@/kit/hooks/useSubmit'
import type { HeldId } from '@/services/apis/types'
import { leadOn } from '@/services/context'
import { eventEmitter } from '@/services/events'
import type { ScreenNavigation } from '@/services/routes'

const kinds = {
  ENTER_NOTICE: { event: 'success:enter-distribution', page: 'enter', detail: '/enter/detail' },
  EXIT_NOTICE: { event: 'success:exit-distribution', page: 'exit', detail: '/exit/detail' },
} as const

type Options = {
  kind: keyof typeof kinds
  noticeId: HeldId
  navigation: ScreenNavigation
}

/** Sends what was settled for each machine of a notice, and shows the notice as it stands then. */
export function useDispatchSending<Values>(
  send: (values: Values) => Promise<unknown>,
  { kind, noticeId, navigation }: Options,
) {
  const { event, page, detail } = kinds[kind]
  return useSubmit(send, {
    success: '调度成功',
    events: [event],
    renew: () => eventEmitter.emit('refresh:list:order', { page }),
    onDone() {
      leadOn(navigation, 1, detail, { noticeId })
    },
  })
}
