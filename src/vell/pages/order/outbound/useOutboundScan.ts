import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { HeldId, Id, NoticeDeviceRequirement, OutboundDevice } from '@/services/apis/types'
import { push } from '@/services/context'
import { DeviceSearch, leaveSearch, NO_MACHINE } from '@/services/deviceSearch'
import type { ScanResult } from '@/services/deviceSearch'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import { showFailure, Toast } from '@/services/overlays'
import { underLoading } from '@/services/underLoading'
import { outboundCache } from './outboundCache'
import { lineFor, refusals, withDevice } from './outboundRules'

type Machine = NonNullable<ScanResult['boundData']> & { id: Id }

/** What the server says of a machine: whether it may go out for the notice, and what it is. */
async function identify(noticeId: HeldId, machine: Machine) {
  const deviceInstanceId = machine.id
  const sourceTypeName = 'ENTER_NOTICE_ORDER'
  const check = await Apis.order.stock.check({ deviceInstanceId, noticeId, sourceTypeName })
  if (!check?.checkFlag) throw new Error(refusals.unwanted)
  const spu = await Apis.common.spu.matchSPU({ deviceInstanceId })
  return { machine, isLent: check.lendingDevice === true, spu: spu ?? {} }
}

/** Asks before a machine goes out that is not of the models that the customer has named. */
function askForModel(
  name: string | null | undefined,
  { spuMapping }: NoticeDeviceRequirement,
  go: () => void,
) {
  const wanted = listOf(spuMapping?.mappings).map(({ spuName }) => spuName ?? '')
  void Modal.confirm({
    title: '所选设备型号与客户指定不一致',
    text: ['当前选中:', name ?? '', '客户指定：', ...wanted].join('\n'),
    cancelText: '返回重选',
    confirmText: '继续出库',
    onConfirm: go,
  })
}

type Options = {
  noticeId: HeldId
  lines: readonly NoticeDeviceRequirement[]
  /** The list of picked machines has changed. */
  onChange: () => unknown
}

/** Opens the search for the next machine that goes out. The user reads why a found machine cannot go. */
export function useOutboundScan({ noticeId, lines, onChange }: Options) {
  const isStillFocused = useIsStillFocused()

  const addLent = async (spuId: HeldId, { id, selfNo, qrcodeNo, factoryNo, extra }: Machine) => {
    const device: OutboundDevice = {
      selfNo,
      qrcodeNo,
      factoryNo: factoryNo ?? extra?.factoryNo,
      deviceInstanceId: id,
      lendType: 1,
    }
    await outboundCache.change(noticeId, (entries) => withDevice(entries, spuId, device))
    await onChange()
  }

  const assign = async ({ machine, isLent, spu }: Awaited<ReturnType<typeof identify>>) => {
    const { firstSpuId: spuId, secondSpuId: modelId, secondSpuName } = spu
    const deviceInstanceId = machine.id
    // The inspection page may have added others since the search was opened.
    const entries = await outboundCache.read(noticeId)
    if (!isStillFocused()) return
    const { refusal, line, isAsked } = lineFor(lines, entries, { deviceInstanceId, spuId, modelId })
    if (!line) return Toast.show(refusal)
    await outboundCache.noteModel(noticeId, deviceInstanceId, modelId)
    const go = () => {
      if (isLent) return void addLent(spuId, machine)
      const query = objectToQuery({ deviceInstanceId, noticeId, spuId: line.customerSellItemId })
      void push('/single-webview', { uri: `/v2/pages/outbound/check?${query}` })
    }
    if (isAsked) askForModel(secondSpuName, line, go)
    else go()
  }

  const onSuccess = async ({ boundData, sourceComponent }: ScanResult) => {
    const id = boundData?.id
    if (!id) return Toast.show(NO_MACHINE)
    await leaveSearch.back(sourceComponent)
    await underLoading(() => identify(noticeId, { ...boundData, id }))
      .then(assign)
      .catch(showFailure)
  }

  return () =>
    void DeviceSearch.search({
      scene: 'INTO_FIELD',
      intoFieldConditionObj: { noticeTicketId: noticeId },
      emptyText: '商户无该设备',
      onSuccess: (result) => void onSuccess(result),
    })
}
