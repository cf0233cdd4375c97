import { useState } from 'react'
import { DeviceCardEnter } from '@/components/business/inspection/DeviceCardEnter'
import { VehicleStrip } from '@/components/business/notice/VehicleStrip'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { Footer } from '@/kit/Footer'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { useMarkedData } from '@/kit/hooks/useMarkedData'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { NoticeVehicle } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ParamsOf } from '@/services/routes'
import { useCompletionPrompt } from '../useCompletionPrompt'
import { useMayScan } from '../useMayScan'
import { canBeInspected, doneText, isOnItsWay, vehicleToShow, withScanned } from './entryChecks'
import { useEntryInspection } from './useEntryInspection'

const { transportDetail, driverDeviceCheckList } = Apis.inspection.enter

/** Inspects the machines that the platform's vehicles have brought, vehicle by vehicle; a driver his own. */
export function VehicleInspection({ params }: { params: Partial<ParamsOf<'/inspection/detail/enter'>> }) {
  const { noticeId, noticeType, transportWorkOrderId, transportWorkOrderCode, partyBSignatory } = params
  const isDriver = params.driverDelivery === true
  const load = () =>
    isDriver ? driverDeviceCheckList({ transportWorkOrderId }) : transportDetail({ noticeTicketId: noticeId })
  const request = useRequest(load, { query: { noticeId, transportWorkOrderId, isDriver } })
  const { data, phase, refresh } = request
  const { newest, change } = useMarkedData(request)
  const [choice, setChoice] = useState<NoticeVehicle>()
  useEvent('H5_REFRESH_ENTER_INSPECTION_DETAIL', () => void refresh())

  const mayScan = useMayScan()
  const vehicles = listOf(data?.transportWorkOrderList)
  const vehicle = vehicleToShow(vehicles, transportWorkOrderCode, choice)
  const lines = listOf(vehicle?.transportDeviceList)

  const { noteLeaving, confirmation } = useCompletionPrompt({
    isDriver,
    notice: { noticeId, noticeType, transportWorkOrderId, authorizer: partyBSignatory?.personName },
    async isComplete() {
      const own = listOf((await load())?.transportWorkOrderList).find(
        (row) => row.transportWorkOrderCode === transportWorkOrderCode,
      )
      return Boolean(own && doneText(own))
    },
  })
  const { search, toDetail } = useEntryInspection({
    params,
    transportWorkOrderId: vehicle?.transportWorkOrderId,
    detailQuery: {
      transportWorkOrderId: vehicle?.transportWorkOrderId,
      transportWorkOrderStatus: vehicle?.status,
    },
    refusal: '非本车辆的装车设备',
    lines: () =>
      listOf(newest()?.transportWorkOrderList).flatMap(({ transportDeviceList }) =>
        listOf(transportDeviceList),
      ),
    mark: (id) =>
      change((detail) => ({
        ...detail,
        transportWorkOrderList: listOf(detail?.transportWorkOrderList).map((row) => ({
          ...row,
          transportDeviceList: withScanned(row.transportDeviceList, id),
        })),
      })),
    noteLeaving,
  })
  const inspect = () => {
    setChoice(vehicle) // it stays in sight when another one arrives
    const condition = { noticeTicketId: noticeId }
    search({
      scene: 'INTO_FIELD_CHECKING',
      ...(isDriver
        ? { searchScene: 'INTO_FIELD_CHECKING_DRIVER', intoFieldCheckingDriverConditionObj: condition }
        : { searchScene: 'INTO_FIELD_CHECKING', intoFieldCheckingConditionObj: condition }),
    })
  }

  if (!data) return <EmptyStatus shape="cards" phase={phase} retry={refresh} />
  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {isDriver ? null : (
          <>
            <Text style="text-14 text-2 ph-12 pt-12">
              共{data.totalTransportCount ?? 0}辆车，已进场
              <Text style="text-14 text-warning">{data.finishedTransportCount ?? 0}</Text>车
            </Text>
            <VehicleStrip
              vehicles={vehicles}
              value={vehicle?.transportWorkOrderCode}
              badgeOf={doneText}
              onChange={setChoice}
            />
          </>
        )}
        {lines.map((line, index) => (
          <DeviceCardEnter key={index} detail={line} toDetail={toDetail} />
        ))}
        {vehicle && isOnItsWay(vehicle) ? <Empty>车辆未到达，当前无法验机</Empty> : null}
      </ScrollArea>
      {vehicle && canBeInspected(vehicle) && mayScan ? (
        <Footer>
          <Button size="xxl" onPress={inspect}>
            去验机
          </Button>
        </Footer>
      ) : null}
      {confirmation}
    </>
  )
}
