import type { InspectionMode } from '@/components/business/inspection/InspectionRow'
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
  /** What the page of an inspected machine is told besides. */
  detailQuery: object
  /** Told of a machine that does not belong here. */
  refusal: string
  /** All machines as the server has them: a colleague may stand at the next one. */
  loadLines: () => Promise<NoticeDeviceLine[]>
  refresh: () => unknown
  mark: (id: HeldId) => void
  noteLeaving?: () => void
}

/** The ways to the page where a machine is inspected on entry, and to the one that shows what was found. */
export function useEntryInspection(options: Options) {
  const { params, transportWorkOrderId, detailQuery, refusal, loadLines, refresh, mark, noteLeaving } =
    options
  const { noticeId, noticeType, warehouseTicketId: ticketId } = params

  async function ask(deviceInstanceId: HeldId) {
    const query = { deviceInstanceId, noticeId, noticeType, transportWorkOrderId, ticketId }
    const [reply, lines] = await Promise.all([Apis.inspection.enter.check(query), loadLines()])
    const isDone = isChecked(lines, deviceInstanceId)
    if (isDone) void refresh()
    return { ...reply, isDone }
  }

  const checkPage = (deviceInstanceId: HeldId, outboundCheckRecordId: HeldId) => {
    noteLeaving?.()
    const query = { deviceInstanceId, noticeId, transportWorkOrderId, outboundCheckRecordId }
    return `/v2/pages/enter/check?${objectToQuery(query)}`
  }

  const search = useMachineScan(async ({ id }) => {
    const { checkFlag, isDone, checkRecordId } = await ask(id)
    if (!checkFlag) throw new Error(refusal)
    if (isDone) throw new Error('该设备已验机完成')
    mark(id)
    return checkPage(id, checkRecordId)
  })

  const { submit: goOn } = useSubmit(
    async (id: HeldId) => {
      const { isDone, checkRecordId: recordId } = await ask(id)
      if (isDone) throw new Error()
      return { id, recordId }
    },
    {
      onDone: ({ id, recordId }) => void push('/single-webview', { uri: checkPage(id, recordId) }),
      onFail: () => undefined, // the machine stays marked, and can be pressed again
    },
  )

  const toDetail = ({ device, mode }: { device: NoticeDeviceInstance; mode: InspectionMode }) => {
    const { deviceInstanceId } = device
    if (mode === 'ADD') return goOn(deviceInstanceId)
    const query = objectToQuery({ deviceInstanceId, noticeId, ...detailQuery })
    return push('/single-webview', { uri: `/v2/pages/enter/check-detail?${query}` })
  }

  return { search, toDetail }
}
