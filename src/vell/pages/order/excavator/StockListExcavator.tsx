import { EnterExitTopSteps } from '@/components/business/notice/EnterExitTopSteps'
import { stepOf, stepsOf } from '@/components/business/notice/noticeSteps'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useBriefly } from '@/kit/hooks/useLasting'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { OutboundDeviceExcavator } from '@/services/apis/types'
import { LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { push } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import type { ScreenProps } from '@/services/routes'
import { isRealId } from '../isRealId'
import { refusals } from '../outbound/outboundRules'
import { MachineCard } from './MachineCard'

const { enter } = Apis.excavator

const openPage = (page: string, query: object) =>
  push('/single-webview', { uri: `/v2/pages/fulfillment/${page}?${objectToQuery(query)}` })

async function templateOf({ deviceInstanceId }: OutboundDeviceExcavator) {
  const check = await enter.checkDevice({ deviceInstanceId, sourceTypeName: 'ENTER_NOTICE_ORDER' })
  if (!check?.checkFlag) throw new Error(refusals.unwanted)
  return { deviceInstanceId, templateId: check.templateId }
}

/** An excavator merchant's machines that leave the warehouse for a notice, each to be inspected before. */
export default function ExitStockDeviceListExcavator({ route }: ScreenProps<'/order/stock-list'>) {
  const { noticeId } = route.params ?? {}
  const stock = useRequest(enter.outDevice, {
    query: { enterNoticeId: noticeId },
    reloadOn: ['change:records'],
  })
  const notice = useRequest(enter.detail, { query: { noticeId }, reloadOn: ['change:records'] })
  const { ticketId, merchantId, ticketRequireDeviceObj } = stock.data ?? {}
  const machines = listOf(ticketRequireDeviceObj)
  const step = stepOf(notice.data?.processCode)
  const isCarried = notice.data?.logisticsMethod === LOGISTICS_METHODS_EXCAVATOR.PLATFORM.value

  useEvent('H5_REFRESH_STOCK_DEVICE_DETAIL', () => {
    void stock.renew()
    void notice.renew()
    eventEmitter.emit('ENTER_NOTICE_DETAIL_REFRESH')
    eventEmitter.emit('refresh:list:order', { page: 'enter' })
  })

  const isStillFocused = useIsStillFocused()
  const { submit: inspect } = useSubmit(templateOf, {
    onDone({ deviceInstanceId, templateId }) {
      if (isStillFocused() && isRealId(templateId))
        void openPage('outboundinspection', { deviceInstanceId, noticeId })
    },
  })
  const open = (machine: OutboundDeviceExcavator) => {
    const { deviceInstanceId, checkRecordId } = machine
    return isRealId(checkRecordId)
      ? openPage('outboundinspectiondetail', { deviceInstanceId, noticeId })
      : inspect(machine)
  }
  const change = ({ deviceInstanceId, skuId }: OutboundDeviceExcavator) =>
    void openPage('outboundchangedevice', { deviceInstanceId, ticketId, skuId, noticeId, merchantId })

  // The notice brings the steps above the machines, and their vehicles: shown later, it would push them down.
  const isHeld = useBriefly(stock.isSettled && !notice.isSettled)
  if (!stock.isSettled || isHeld) return waitingPage({ phase: 'loading', retry: stock.refresh })

  return (
    <Page>
      <Header />
      {step === undefined ? null : <EnterExitTopSteps datas={stepsOf('ENTER_NOTICE')} step={step} />}
      {machines.length ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          {machines.map((machine, index) => (
            <MachineCard
              key={String(machine.deviceInstanceId ?? index)}
              name={machine.skuName}
              status={machine.ticketDeviceStatusDesc}
              tags={machine.skuTags}
              factoryNo={machine.factoryNo}
              isPartners={machine.coordinationCode === 2}
              isInspected={machine.hasChecked === true}
              faults={machine.abnormalNum}
              openText="未验机"
              vehicle={
                isCarried
                  ? { plate: machine.logisticsCarNo, driver: machine.driverName, phone: machine.driverPhone }
                  : null
              }
              menu={
                machine.ticketDeviceStatus === 1
                  ? [{ name: '更换设备', onPress: () => change(machine) }]
                  : undefined
              }
              onPress={() => void open(machine)}
            />
          ))}
        </ScrollArea>
      ) : (
        <EmptyStatus phase={stock.phase} shape="cards" retry={stock.refresh} />
      )}
    </Page>
  )
}
