import { Fragment } from 'react'
import { InspectionBar } from '@/components/business/notice/InspectionBar'
import { LogisticsLink } from '@/components/business/notice/LogisticsLink'
import { RequirementLine } from '@/components/business/notice/RequirementLine'
import { SignConfirmOrder } from '@/components/business/notice/SignConfirmOrder'
import { InstanceDevice } from '@/components/business/machine/InstanceDevice'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { RecordButton } from '@/kit/RecordButton'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { HeldId, NoticeDeviceInstance, NoticeTicket, NoticeVehicle } from '@/services/apis/types'
import { minuteText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import { omega } from '@/services/omega'
import type { ScreenNavigation } from '@/services/routes'
import { deliveryFor, isCarried, progressOf } from './progress'

type Props = {
  notice: NoticeTicket
  vehicle: NoticeVehicle
  warehouseTicketId: HeldId
  push: ScreenNavigation['push']
}

/** Whether the vehicle's machines were inspected, and the way to what comes next. */
function Bars({ notice, vehicle, warehouseTicketId, push }: Props) {
  const { noticeId, noticeType, transportId, logisticsMethods } = notice
  const { canUpdateLeaseTime, merchantCustomerId } = notice
  const { isChecked, isToBeChecked } = progressOf(notice, vehicle)
  const vehicles = listOf(notice.transportWorkOrderList)
  const number = vehicles.length > 1 ? vehicles.indexOf(vehicle) + 1 : ''

  const sign = () =>
    SignConfirmOrder.confirm({
      noticeId,
      noticeType,
      defaultLeaseTime: vehicle.leaseBeginTime,
      deliveryTicketId: vehicle.deliveryTicketId,
      canUpdateLeaseTime: canUpdateLeaseTime ?? undefined,
      merchantCustomerId,
    })
  const inspect = () => {
    omega.onEvent('rizad_enterdetail_entercheck_ck')
    push('/inspection/detail/enter', {
      noticeId,
      transportId,
      transportWorkOrderCode: vehicle.transportWorkOrderCode,
      noticeType,
      warehouseTicketId,
      logisticsMethods,
    })
  }

  return (
    <>
      {isChecked ? (
        <InspectionBar isDone text={`${isCarried(notice) ? `车辆${number}` : ''}验机完成`}>
          <RecordButton size="md" onPress={sign}>
            签进场单
          </RecordButton>
        </InspectionBar>
      ) : null}
      {isToBeChecked ? (
        <InspectionBar isDone={false} text={`${isCarried(notice) ? '车辆' : '设备'}未验机，请前往验机`}>
          <Authenticator code="ORDER_NOTICE_DETAIL_DEVICE_VERIFY">
            <Button size="md" onPress={inspect}>
              前往验机
            </Button>
          </Authenticator>
        </InspectionBar>
      ) : null}
    </>
  )
}

function Deliverer({ notice, vehicle }: Pick<Props, 'notice' | 'vehicle'>) {
  const driver = notice.driverDelivery === true ? vehicle.vehicleInfo?.driver : undefined
  const name = driver ? driver.name || '-' : deliveryFor(notice, vehicle)?.delivererName
  if (!name) return null
  return (
    <View style="row items-center gap-8">
      <Text style="text-14 text-2">{`交付人员：${name}`}</Text>
      {driver ? (
        <Badge size="sm" color="orange">
          代交付
        </Badge>
      ) : null}
    </View>
  )
}

function Times({ notice, vehicle, push }: Props) {
  const { noticeId, noticeType, canUpdateLeaseTime } = notice
  const { unLoadingClockTime, leaseBeginTime, deliveryTicketId, enterConfirmed } = vehicle
  const change = () =>
    push('/enter/change-device-time', { noticeId, noticeType, leaseTime: leaseBeginTime, deliveryTicketId })
  return (
    <>
      {unLoadingClockTime ? (
        <Text style="text-14 text-2">{`设备到场时间：${minuteText(unLoadingClockTime)}`}</Text>
      ) : null}
      <View style="row items-center justify-between gap-8">
        <Text style="flex-1 text-14 text-2">{`设备起租时间：${minuteText(leaseBeginTime)}`}</Text>
        {canUpdateLeaseTime === true && !enterConfirmed ? (
          <RecordButton size="md" type="secondary" onPress={change}>
            修改时间
          </RecordButton>
        ) : null}
      </View>
    </>
  )
}

/** How far a vehicle's machines are, when they came, and which ones they are. */
export function DetailMainInfo(props: Props) {
  const { notice, vehicle, push } = props
  const { noticeId, transportId, enterSiteRequirementNote } = notice
  const { isWaiting, hasTimes, isReadOnly } = progressOf(notice, vehicle)

  const openInspection = ({ deviceInstanceId }: NoticeDeviceInstance) => {
    omega.onEvent('rizad_enterdetail_checkdetail_ck')
    const query = objectToQuery({
      deviceInstanceId,
      noticeId,
      transportWorkOrderId: vehicle.transportWorkOrderId,
      transportWorkOrderStatus: vehicle.status,
      readonly: isReadOnly ? '1' : undefined,
    })
    push('/single-webview', { uri: `/v2/pages/enter/check-detail?${query}` })
  }
  const reportRepair = ({ deviceInstanceId: id }: NoticeDeviceInstance) =>
    push('/single-webview', { uri: `/v2/pages/repair/create?${objectToQuery({ id })}` })

  return (
    <>
      <Bars {...props} />
      <Card style="gap-12">
        <View style="row items-center justify-between">
          <Title>{isWaiting ? '设备需求' : '进场信息'}</Title>
          {isCarried(notice) && transportId ? (
            <LogisticsLink kind="ENTER_NOTICE" noticeId={noticeId} />
          ) : null}
        </View>
        <Deliverer notice={notice} vehicle={vehicle} />
        {hasTimes ? <Times {...props} /> : null}
        {listOf(vehicle.transportDeviceList).map(
          ({ customerSellItemDevice, deviceInstanceList }, lineIndex) => (
            <Fragment key={lineIndex}>
              <Separator />
              <RequirementLine line={customerSellItemDevice}>
                {(isWaiting ? [] : listOf(deviceInstanceList)).map((machine, index) => {
                  const isChecked = machine.deviceTransportStatus === 'VERIFIED'
                  return (
                    <InstanceDevice
                      key={machine.deviceInstanceId ?? index}
                      index={index}
                      data={machine}
                      itemStyle="bg-fill-1 rounded-8"
                      isChecked={isChecked}
                      checkResultErrNum={machine.enterCheckResultErrNum}
                      onPress={isChecked ? () => openInspection(machine) : undefined}
                      onPressRepair={machine.canRepair ? reportRepair : undefined}
                    />
                  )
                })}
              </RequirementLine>
            </Fragment>
          ),
        )}
        {isWaiting && enterSiteRequirementNote ? (
          <Text style="text-14 text-2">{`备注：${enterSiteRequirementNote}`}</Text>
        ) : null}
      </Card>
    </>
  )
}
