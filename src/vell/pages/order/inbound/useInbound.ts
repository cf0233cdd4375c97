import { useNavigation } from '@react-navigation/native'
import { useIsMounted } from '@/kit/hooks/useIsMounted'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useMarkedData } from '@/kit/hooks/useMarkedData'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { HeldId, Id, InboundDevice } from '@/services/apis/types'
import { PRE_ENTER_WAREHOUSE } from '@/services/constants'
import { DeviceSearch, leaveSearch, NO_MACHINE } from '@/services/deviceSearch'
import type { ScanResult } from '@/services/deviceSearch'
import { Toast } from '@/services/overlays'
import { spuMapping } from '@/services/spuMapping'
import { underLoading } from '@/services/underLoading'
import { isRealId } from '../isRealId'
import { isInspected, unwanted, waitingSlot, withDevice } from './inboundRules'
import type { Ticket } from './inboundRules'
import { keepMarks, loadTicket } from './inboundTicket'

type Machine = NonNullable<ScanResult['boundData']> & { id: Id }

/** The machines that come back for a notice, found by scan and signed for together. */
export function useInbound(noticeId: HeldId) {
  const request = useRequest(loadTicket, {
    query: noticeId,
    reloadOn: ['H5_REFRESH_WAREHOUSING_DEVICE_DETAIL'],
  })
  const { data, phase, refresh, renew } = request
  const isMounted = useIsMounted()
  const navigation = useNavigation()
  const guarded = useSingleFlight()

  const marked = useMarkedData(request)
  const change = (make: (ticket: Ticket) => Ticket, sellItemId: HeldId) =>
    marked.change((ticket) => {
      const next = make(ticket)
      keepMarks(noticeId, next, sellItemId)
      return next
    })

  /** Takes a found machine in: opens its inspection, or marks it at once where there is nothing to inspect. */
  const accept = async ({ id: deviceInstanceId, deviceNo }: Machine) => {
    const mapping = await spuMapping.getConfirmedDeviceData({
      deviceInstanceId,
      exitNoticeTicketId: noticeId,
    })
    const customerSellItemId = mapping?.customerSellItemId
    if (!customerSellItemId) throw new Error(unwanted)
    const sceneCode = 'DEVICE_ENTER_WAREHOUSE'
    const reply = await Apis.common.template({ deviceInstanceId, customerSellItemId, sceneCode })
    const ticket = marked.newest()
    // A user who has left the search meanwhile must not be taken to the inspection.
    if (!ticket || !isMounted() || navigation.isFocused()) return
    const slot = waitingSlot(ticket, customerSellItemId, deviceInstanceId)
    if ('refusal' in slot) throw new Error(slot.refusal)
    const { templateId } = reply ?? {}
    if (isRealId(templateId)) {
      const machine = { customerSellItemId, deviceInstanceId, deviceNo, templateId }
      const customerSellItemName = slot.group.sellItemName
      const { ticketId } = ticket
      const params = { uri: '/warehousing/check', customerSellItemName, ticketId, ...machine }
      return leaveSearch.next('/webview', params)
    }
    await leaveSearch.back()
    const mark = (device: InboundDevice) => ({ ...device, ticketDeviceStatus: PRE_ENTER_WAREHOUSE })
    change((held) => withDevice(held, customerSellItemId, deviceInstanceId, mark), customerSellItemId)
    Toast.show(`${slot.device.selfNo || deviceNo || ''} 已加入本次签收`)
  }

  const onSuccess = ({ boundData }: ScanResult) =>
    void guarded(async () => {
      const id = boundData?.id
      if (!id) throw new Error(NO_MACHINE)
      await underLoading(() => accept({ ...boundData, id }))
    })

  const opening = useSingleFlight()
  /** The search looks among the ticket's machines, so it opens only once the ticket has loaded. */
  const scan = () =>
    opening(async () => {
      const ticket = data ?? (await underLoading(refresh))
      if (!ticket || !navigation.isFocused()) return
      await DeviceSearch.search({
        scene: 'EXIT_FIELD',
        exitFieldConditionObj: { ticketId: ticket.ticketId },
        emptyText: '不是订单关联设备',
        onSuccess,
      })
    })

  const { submit: deleteInspected } = useSubmit(Apis.order.enterExitNotice.deleteSignDevice, {
    success: '删除成功',
    renew,
  })
  const remove = (sellItemId: HeldId, device: InboundDevice) => {
    const { deviceInstanceId } = device
    if (isInspected(device)) return void deleteInspected({ deviceInstanceId, ticketId: data?.ticketId })
    change((held) => withDevice(held, sellItemId, deviceInstanceId, () => ({})), sellItemId)
    Toast.show('删除成功')
  }

  return { ticket: data, phase, refresh, renew, scan, remove }
}
