import type { InspectionMode } from '@/components/business/inspection/InspectionRow'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { HeldId, NoticeDeviceInstance, NoticeDeviceLine } from '@/services/apis/types'
import { push } from '@/services/context'
import { objectToQuery } from '@/services/objectToQuery'
import type { ParamsOf } from '@/services/routes'
import { useMachineScan } from '../useMachineScan'
import { isChecked } from './entryChecks'

type Options = {
  params: Partial<ParamsOf<'/inspection/detail/enter'>>
  /** The vehicle that has brought the machines, where one has. */
  transportWorkOrderId?: HeldId
  /** Further parameters for the page that shows an inspected machine. */
  detailQuery: object
  /** Shown when a scanned machine does not belong to the notice. */
  refusal: string
  /** All machines of the notice, as they stand on the screen. */
  lines: () => NoticeDeviceLine[]
  mark: (id: HeldId) => void
  noteLeaving?: () => void
}

/** The ways to the page where a machine is inspected on entry, and to the one that shows what was found. */
export function useEntryInspection(options: Options) {
  const { params, transportWorkOrderId, detailQuery, refusal, lines, mark, noteLeaving } = options
  const { noticeId, noticeType, warehouseTicketId: ticketId } = params

  const ask = (deviceInstanceId: HeldId) =>
    Apis.inspection.enter.check({ deviceInstanceId, noticeId, noticeType, transportWorkOrderId, ticketId })

  const checkPage = (deviceInstanceId: HeldId, outboundCheckRecordId: HeldId) => {
    noteLeaving?.()
    const query = { deviceInstanceId, noticeId, transportWorkOrderId, outboundCheckRecordId }
    return `/v2/pages/enter/check?${objectToQuery(query)}`
  }

  const search = useMachineScan(async ({ id }) => {
    const reply = await ask(id)
    if (!reply?.checkFlag) throw new Error(refusal)
    if (isChecked(lines(), id)) throw new Error('该设备已验机完成')
    mark(id)
    return checkPage(id, reply.checkRecordId)
  })

  const isStillFocused = useIsStillFocused()
  const { submit: goOn } = useSubmit(async (id: HeldId) => ({ id, reply: await ask(id) }), {
    onDone({ id, reply }) {
      if (isStillFocused()) void push('/single-webview', { uri: checkPage(id, reply?.checkRecordId) })
    },
    onFail: () => undefined, // the machine stays marked, and can be pressed again
  })

  const toDetail = ({ device, mode }: { device: NoticeDeviceInstance; mode: InspectionMode }) => {
    const { deviceInstanceId } = device
    if (mode === 'ADD') return goOn(deviceInstanceId)
    const query = objectToQuery({ deviceInstanceId, noticeId, ...detailQuery })
    return push('/single-webview', { uri: `/v2/pages/enter/check-detail?${query}` })
  }

  return { search, toDetail }
}
