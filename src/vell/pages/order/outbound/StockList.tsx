import { useIsOpen } from '@/components/business/screen/useIsOpen'
import { useSentOnce } from '@/components/business/screen/useSentOnce'
import { useStateNews } from '@/components/business/screen/useStateNews'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { Apis } from '@/services/apis'
import type { NoticeTicket } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import { isRefused } from '@/services/request/failure'
import type { ScreenProps } from '@/services/routes'
import { AlreadyExitStock } from './AlreadyExitStock'
import { outboundCache } from './outboundCache'
import { deviceInfosOf } from './outboundRules'
import { WaitExitStock } from './WaitExitStock'

const hasLeft = (notice?: NoticeTicket | null) =>
  listOf(notice?.ops).includes('OP_VIEW_EXIT_WAREHOUSE_DEVICE')

/** Takes an entry's machines out of the warehouse, and shows afterwards what went out. */
export default function ExitStockDeviceList({ navigation, route }: ScreenProps<'/order/stock-list'>) {
  const params = route.params ?? {}
  const { noticeId } = params
  const isOpen = useIsOpen()
  const notice = useRequest(Apis.enter.notice.detail, { query: { noticeId } })

  useStateNews(notice.data && String(hasLeft(notice.data)), params.isOpen ? 'false' : undefined)

  const goOn = (logisticsMethods?: number | null) => {
    if (logisticsMethods !== LOGISTICS_METHODS.SELF_PICKUP.value) {
      return navigation.replace('/order/stock-success', { ...params, noticeId })
    }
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

  const finish = (latest?: NoticeTicket | null) => {
    eventEmitter.emit('refresh:list:order', { page: 'enter' })
    if (isOpen.current) goOn(latest?.logisticsMethods)
  }

  const send = useSentOnce(
    async (deviceInfos: ReturnType<typeof deviceInfosOf>) => ({
      isDone: await Apis.order.stock.completeOutWarehouse({ noticeTicketId: noticeId, deviceInfos }),
    }),
    async () => hasLeft(await Apis.enter.notice.detail({ noticeId })),
  )
  const { submit: complete } = useSubmit(
    async () => send(deviceInfosOf(await outboundCache.read(noticeId))),
    {
      async onDone(reply) {
        if (reply && !reply.isDone) return
        await outboundCache.clear(noticeId)
        // The machines are out, whether or not the notice can be read again.
        finish(await notice.runAsync().catch(() => notice.data))
      },
      async onFail(error) {
        showFailure(error)
        if (!isRefused(error)) return
        // A colleague may have sent out others: what has left takes the place of what was picked here.
        if (hasLeft(await notice.refresh())) await outboundCache.clear(noticeId)
        eventEmitter.emit('refresh:list:order', { page: 'enter' })
      },
    },
  )

  return (
    <Page>
      <Header title="出库设备" />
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
