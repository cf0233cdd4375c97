import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { FileRecord, TransportWorkOrder } from '@/services/apis/types'
import { ARRIVE_LOAD_PRE_LOADED } from '@/services/constants'
import { geolocation } from '@/services/geolocation'
import { listOf } from '@/services/listOf'
import { sleep } from '@/services/sleep'
import { workManager } from '@/services/workManager'
import { loadedMachines } from './loading'
import { displayStageOf, isExitOf } from './stages'

/** Longest wait for the phone's position, in milliseconds. */
const patience = 10_000

async function timeUp(): Promise<never> {
  await geolocation.mayLocate() // the system's question may take as long as it likes
  await sleep(patience)
  throw new Error('获取定位超时，请重试')
}

async function currentPosition() {
  const { latitude: lat, longitude: lng } = await Promise.race([geolocation.current(), timeUp()])
  return { lat, lng }
}

/**
 * Starts or stops reporting the driver's position, in the background. A step may have been taken although its answer got
 * lost, so it runs however the request ends.
 */
const followDriver = () => void workManager.loopReportIfNeeded().catch(() => undefined)

async function clockIn(detail: TransportWorkOrder) {
  const position = await currentPosition()
  if (!position.lat || !position.lng) return undefined
  const isLoading = detail.stage === 'PENDING'
  const place = isLoading ? detail.loadingInfo?.loadingAddress : detail.unloadingInfo?.unloadingAddress
  const { driverClock } = Apis.delivery.enter
  const reply = await driverClock({
    address: place?.address,
    addressTitle: place?.addressTitle,
    clockType: isLoading ? 'LOADING_CLOCK' : 'UNLOADING_CLOCK',
    expressOrderId: detail.expressOrderId,
    ...position,
    noticeType: detail.noticeType,
    transportWorkOrderId: detail.transportWorkOrderId,
    vehicleId: detail.vehicleInfo?.vehicleId,
  }).finally(followDriver)
  return reply?.result === true ? '打卡成功' : reply?.info || '打卡失败'
}

/** The machines that leave. A driver who stands in for the store on a site takes all of them without scanning. */
const departing = (detail: TransportWorkOrder) =>
  detail.driverDelivery && isExitOf(detail)
    ? listOf(detail.deviceCustomerSellItems).flatMap(({ deviceInstances }) => listOf(deviceInstances))
    : loadedMachines(detail.deviceCustomerSellItems)

async function depart(detail: TransportWorkOrder, photos: FileRecord[]) {
  const { launch } = Apis.delivery.enter
  await launch({
    expressOrderId: detail.expressOrderId,
    noticeId: detail.noticeId,
    noticeType: detail.noticeType,
    photoUrls: photos.map(({ url }) => url),
    transportWorkOrderId: detail.transportWorkOrderId,
    deviceInstances: departing(detail).map(({ deviceCustomerSpuId, deviceInstanceId, deviceNumber }) => ({
      deviceCustomerSpuId,
      deviceInstanceId,
      deviceNumber,
    })),
  }).finally(followDriver)
  return '操作成功'
}

/** The step at the driver's slide. */
export function useDriverStep(detail: TransportWorkOrder, photos: FileRecord[]) {
  const isDeparture = displayStageOf(detail) === ARRIVE_LOAD_PRE_LOADED
  const { submit } = useSubmit(() => (isDeparture ? depart(detail, photos) : clockIn(detail)), {
    success: (told) => told,
    events: ['TRANSPORTLIST_LIST_REFRESH'],
  })
  return () => submit()
}
