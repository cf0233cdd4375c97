import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useIsMounted } from '@/kit/hooks/useIsMounted'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
import type { HeldId, NoticeTicket } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { AlreadyExitStock } from './AlreadyExitStock'
import { outboundCache } from './outboundCache'
import { deviceInfosOf } from './outboundRules'
import { WaitExitStock } from './WaitExitStock'

const hasLeft = (notice?: NoticeTicket | null) =>
  listOf(notice?.ops).includes('OP_VIEW_EXIT_WAREHOUSE_DEVICE')

/** Machines can go out without their notice: whoever could not load it is not kept waiting for it at each return. */
const loadNotice = (query: { noticeId: HeldId }) =>
  Apis.enter.notice.detail(query).catch((error: unknown) => {
    showFailure(error, { waits: true })
    return null
  })

/** Takes an entry's machines out of the warehouse, and shows afterwards what went out. */
export default function ExitStockDeviceList({ navigation, route }: ScreenProps<'/order/stock-list'>) {
  const params = route.params ?? {}
  const { noticeId } = params
  const isMounted = useIsMounted()
  const isStillFocused = useIsStillFocused()
  const notice = useRequest(loadNotice, { query: { noticeId } })

  const goOn = (logisticsMethods?: number | null) => {
    if (logisticsMethods !== LOGISTICS_METHODS.SELF_PICKUP.value) {
      return navigation.replace('/order/stock-success', { ...params, noticeId })
    }
    if (!isStillFocused()) return navigation.goBack()
    void Modal.confirm({
      title: '进场验机',
      text: '本次进场由客户自提，请在客户装车运输之前完成进场验机。是否立即验机？',
      cancelText: '稍后再去',
      confirmText: '前往验机',
      onCancel: () => navigation.goBack(),
      onConfirm: () =>
        navigation.replace('/inspection/detail/enter', { ...params, noticeId, logisticsMethods }),
    })
  }

  const { submit: complete } = useSubmit(
    async () => {
      const deviceInfos = deviceInfosOf(await outboundCache.read(noticeId))
      return Apis.order.stock.completeOutWarehouse({ noticeTicketId: noticeId, deviceInfos })
    },
    {
      renew() {
        eventEmitter.emit('refresh:list:order', { page: 'enter' })
        void notice.renew()
      },
      async onDone(isDone) {
        if (!isDone) return
        await outboundCache.clear(noticeId)
        // The machines are out, whether or not the notice can be read.
        const left = notice.data ?? (await Apis.enter.notice.detail({ noticeId }).catch(() => undefined))
        if (isMounted()) goOn(left?.logisticsMethods)
      },
    },
  )

  return (
    <Page>
      <Header />
      {notice.phase === 'loading' ? (
        <EmptyStatus phase="loading" shape="cards" retry={notice.refresh} />
      ) : hasLeft(notice.data) ? (
        <AlreadyExitStock noticeId={noticeId} />
      ) : (
        <WaitExitStock noticeId={noticeId} onComplete={() => complete()} />
      )}
    </Page>
  )
}
