import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import type { ScreenProps } from '@/services/routes'
import { isRealId } from '../isRealId'
import { MachineCard } from './MachineCard'

/** An excavator merchant's machines that come back into the warehouse, each to be inspected there. */
export default function EnterWarehouseListExcavator(props: ScreenProps<'/order/enter-warehouse-list'>) {
  const { noticeId } = props.route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.order.enterExitNotice.getEnterWarehouseDevices, {
    query: { noticeTicketId: noticeId },
    reloadOn: ['H5_REFRESH_WAREHOUSING_DEVICE_DETAIL'],
  })
  const notice = useRequest(Apis.enter.notice.exitDetail, { query: { noticeId } })
  const machines = listOf(data)
  const isCarried = notice.data?.logisticsMethods === LOGISTICS_METHODS_EXCAVATOR.PLATFORM.value

  const open = (deviceInstanceId: HeldId) => {
    const query = objectToQuery({ deviceInstanceId, noticeId })
    return push('/single-webview', { uri: `/v2/pages/fulfillment/warehousinginspectiondetail?${query}` })
  }
  return (
    <Page>
      <Header title="入库设备" />
      {machines.length ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          {machines.map((machine, index) => (
            <MachineCard
              key={String(machine.deviceInstanceId ?? index)}
              name={machine.skuName}
              status={machine.ticketDeviceStatusDesc}
              tags={machine.tags}
              factoryNo={machine.factoryNo}
              isPartners={machine.isCoordination === true}
              isInspected={isRealId(machine.checkRecordId)}
              faults={machine.abNormalItemCount}
              openText="未检查"
              vehicle={
                isCarried
                  ? { plate: machine.licensePlate, driver: machine.driverName, phone: machine.driverPhone }
                  : null
              }
              onPress={() => void open(machine.deviceInstanceId)}
            />
          ))}
        </ScrollArea>
      ) : (
        <EmptyStatus phase={phase} shape="cards" retry={refresh} />
      )}
    </Page>
  )
}
