import { DeviceCardExit } from '@/components/business/inspection/DeviceCardExit'
import type { InspectionMode } from '@/components/business/inspection/InspectionRow'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { useMarkedData } from '@/kit/hooks/useMarkedData'
import { useSystemBack } from '@/kit/hooks/useSystemBack'
import { openConfirm } from '@/kit/overlays/dialogs'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import type { ScreenProps } from '@/services/routes'
import { spuMapping } from '@/services/spuMapping'
import { useClosingSignals } from '../useClosingSignals'
import { useCompletionPrompt } from '../useCompletionPrompt'
import { useMachineScan } from '../useMachineScan'
import type { FoundMachine } from '../useMachineScan'
import { useMayScan } from '../useMayScan'
import { useWhenInSight } from '../useWhenInSight'
import { fillSlot, isComplete, withSlots } from './exitSlots'

const noticeType = 'EXIT_NOTICE'
const { deviceCheckList, driverDeviceCheckList, checkDeviceBelongTicket } = Apis.inspection.exit

/** Where machines are inspected before they leave a site. */
export default function InspectionDetailExit({ navigation, route }: ScreenProps<'/inspection/detail/exit'>) {
  const { noticeId, logisticsMethods, transportWorkOrderId, driverDelivery, partyBSignatory } =
    route.params ?? {}
  const isDriver = driverDelivery === true
  useClosingSignals('exit')

  const load = async () =>
    withSlots(
      await (isDriver ? driverDeviceCheckList({ transportWorkOrderId }) : deviceCheckList({ noticeId })),
    )
  const request = useRequest(load, {
    query: { noticeId, transportWorkOrderId, isDriver },
    refreshOnWindowFocus: true,
  })
  const { data: lines = [], phase, refresh } = request
  const { newest, change } = useMarkedData(request)
  const canScan = useMayScan() && !lines.every(isComplete)

  const offerSigning = useWhenInSight(async () => {
    const isSigning = await openConfirm({
      title: '签收入库',
      text: '本次退场由客户自提，已完成设备验机，是否立即签收入库？',
      confirmText: '前往签收',
      cancelText: '稍后再去',
    })
    const uri = `/v2/pages/warehousing/enter-warehouse?${objectToQuery({ noticeId })}`
    if (isSigning) navigation.replace('/single-webview', { uri })
  })
  useEvent('H5_REFRESH_EXIT_INSPECTION_DETAIL', async () => {
    const loaded = await refresh()
    const isFetched = Number(logisticsMethods) === LOGISTICS_METHODS.SELF_PICKUP.value
    if (isFetched && loaded?.every(isComplete)) offerSigning()
  })

  const { noteLeaving, confirmation } = useCompletionPrompt({
    isDriver,
    notice: { noticeId, noticeType, transportWorkOrderId, authorizer: partyBSignatory?.personName },
    async isComplete() {
      const loaded = await load()
      return loaded.length > 0 && loaded.every(isComplete)
    },
  })

  const checkPage = (deviceInstanceId: HeldId) => {
    noteLeaving()
    const query = { deviceInstanceId, noticeId, transportWorkOrderId, driverDelivery: isDriver ? '1' : '0' }
    return `/v2/pages/exit/check?${objectToQuery(query)}`
  }

  const accept = async ({ id, deviceNo, selfNo, qrcodeNo, factoryNo, extra }: FoundMachine) => {
    const mapping = await spuMapping.getUnconfirmedDeviceData({
      deviceInstanceId: id,
      noticeTicketId: noticeId ?? '',
      customerSellItemIds: listOf((newest() ?? []).map(({ sellItemId }) => sellItemId)),
    })
    if (!mapping) throw new Error('非本次要求退场设备')
    const reply = await checkDeviceBelongTicket({ deviceInstanceId: id, noticeId, noticeType })
    if (!reply?.checkFlag) throw new Error('非本次要求退场设备')
    const machine = {
      deviceInstanceId: id,
      deviceNo,
      selfNo,
      qrcodeNo,
      factoryNo: factoryNo ?? extra?.factoryNo,
    }
    const filled = fillSlot(newest() ?? [], mapping.customerSellItemId, machine)
    if (typeof filled === 'string') throw new Error(filled)
    change(() => filled)
    return checkPage(id)
  }
  const search = useMachineScan(accept)
  const inspect = () => {
    const condition = { noticeTicketId: noticeId }
    search({
      scene: 'EXIT_FIELD_CHECKING',
      ...(isDriver
        ? { searchScene: 'EXIT_FIELD_CHECKING_DRIVER', exitFieldCheckingDriverConditionObj: condition }
        : { searchScene: 'EXIT_FIELD_CHECKING', exitFieldCheckingConditionObj: condition }),
    })
  }

  const toDetail = ({ device, mode }: { device: { deviceInstanceId: HeldId }; mode: InspectionMode }) => {
    const { deviceInstanceId } = device
    const uri =
      mode === 'DETAIL'
        ? `/v2/pages/exit/check-detail?${objectToQuery({ deviceInstanceId, noticeId })}`
        : checkPage(deviceInstanceId)
    navigation.push('/single-webview', { uri })
  }

  const leave = async () => {
    const isLeaving =
      !canScan ||
      (await openConfirm({
        title: '当前还有未完成验机的设备，确定要返回吗？',
        cancelText: '继续验机',
        confirmText: '确定',
      }))
    if (isLeaving) navigation.goBack()
  }
  useSystemBack(leave)

  return (
    <Page>
      <Header onBack={leave} />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {lines.length ? null : <EmptyStatus shape="cards" phase={phase} retry={refresh} />}
        {lines.map((line, index) => (
          <DeviceCardExit
            key={index}
            detail={line}
            deviceIndex={index}
            setList={change}
            toDetail={toDetail}
          />
        ))}
      </ScrollArea>
      {canScan ? (
        <Footer>
          <Button size="xxl" onPress={inspect}>
            去验机
          </Button>
        </Footer>
      ) : null}
      {confirmation}
    </Page>
  )
}
