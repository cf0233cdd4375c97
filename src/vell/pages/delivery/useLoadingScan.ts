import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Apis } from '@/services/apis'
import type { TransportWorkOrder } from '@/services/apis/types'
import { DeviceSearch, SCENE_PARAMS_KEYS, leaveSearch, NO_MACHINE } from '@/services/deviceSearch'
import type { ScanResult } from '@/services/deviceSearch'
import { listOf } from '@/services/listOf'
import { showFailure, Toast } from '@/services/overlays'
import { underLoading } from '@/services/underLoading'
import { load } from './loading'
import { loadedOf } from './stages'
import { fetchTransport } from './useTransport'

type Options = {
  detail: TransportWorkOrder
  isExit: boolean
  setDetail: (detail: TransportWorkOrder) => void
}

/** Opens the search for the next machine to be loaded; what was found is checked by the server and marked. */
export function useLoadingScan({ detail, isExit, setDetail }: Options) {
  const { transportWorkOrderId, noticeId, noticeType } = detail
  const isStillFocused = useIsStillFocused()
  const guarded = useSingleFlight()

  const fetchNewest = () => fetchTransport({ transportWorkOrderId })

  async function loadMachine({ boundData }: ScanResult) {
    const { id, deviceNo, selfNo, qrcodeNo, factoryNo } = boundData ?? {}
    const verified = await Apis.delivery.enter.loadVerify({
      deviceCode: deviceNo,
      deviceCustomerSellitemIds: listOf(detail.deviceCustomerSellItems).map(
        ({ deviceCustomerSellitemId }) => deviceCustomerSellitemId,
      ),
      deviceInstanceId: id,
      noticeType,
      noticeId,
      transportWorkOrderId,
    })
    const fresh = await fetchNewest()
    const scanned = { selfNo, qrcodeNo, factoryNo }
    const { lines, told } = load(fresh.deviceCustomerSellItems, verified ?? {}, scanned)
    const next = { ...fresh, deviceCustomerSellItems: lines }
    setDetail(next)
    const { loaded, total } = loadedOf(next)
    Toast.show(told ?? (loaded === total ? '装车完毕，请点击拍照' : undefined))
  }

  const onSuccess = async (result: ScanResult) => {
    if (!result.boundData?.id) return Toast.show(NO_MACHINE)
    await leaveSearch.back(result.sourceComponent)
    await underLoading(() => loadMachine(result)).catch(showFailure)
  }

  async function open() {
    const newest = await underLoading(fetchNewest).catch(showFailure)
    if (newest?.noticeMsg) {
      Toast.show(newest.noticeMsg)
      return setDetail(newest)
    }
    if (!isStillFocused()) return
    const scene = isExit ? 'EXIT_FIELD_LOADING' : 'INTO_FIELD_LOADING'
    await DeviceSearch.search({
      scene,
      [SCENE_PARAMS_KEYS[scene]]: { noticeTicketId: noticeId },
      emptyText: '不是订单关联设备',
      onSuccess,
    })
  }

  return () => void guarded(open)
}
