import { Fragment } from 'react'
import { InstanceDevice } from '@/components/business/machine/InstanceDevice'
import { InspectionBar } from '@/components/business/notice/InspectionBar'
import { LogisticsLink } from '@/components/business/notice/LogisticsLink'
import { RequirementLine } from '@/components/business/notice/RequirementLine'
import { SignConfirmOrder } from '@/components/business/notice/SignConfirmOrder'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { RecordButton } from '@/kit/RecordButton'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { HeldId, NoticeTicket, NoticeVehicle } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import { omega } from '@/services/omega'
import type { ScreenNavigation } from '@/services/routes'
import { hasLogistics, noticeProgress, vehicleProgress } from './progress'
import type { ExitProgress } from './progress'

type Props = {
  notice: NoticeTicket
  push: ScreenNavigation['push']
}
type PartProps = Props & { progress: ExitProgress }

/** Whether the machines were inspected, and the way to what comes next. */
function Bars({ notice, progress, push }: PartProps) {
  const { noticeId, noticeType, merchantCustomerId, logisticsMethods, warehouseTicketId } = notice
  const { done, open, delivery } = progress
  const sign = () =>
    SignConfirmOrder.confirm({
      noticeId,
      noticeType,
      defaultLeaseTime: delivery.leaseEndTime,
      deliveryTicketId: delivery.deliveryTicketId,
      canUpdateLeaseTime: delivery.canUpdateLeaseTime,
      merchantCustomerId,
    })
  const inspect = () => {
    omega.onEvent('rizad_exitdetail_exitcheck_ck')
    push('/inspection/detail/exit', { noticeId, logisticsMethods, warehouseTicketId })
  }
  return (
    <>
      {done ? (
        <InspectionBar isDone text={done.text}>
          {done.isToSign ? (
            <RecordButton size="md" onPress={sign}>
              签退场单
            </RecordButton>
          ) : null}
        </InspectionBar>
      ) : null}
      {open ? (
        <InspectionBar isDone={false} text={open.text}>
          {open.inspect ? (
            <Authenticator code="ORDER_NOTICE_DETAIL_DEVICE_VERIFY">
              <Button size="md" onPress={inspect}>
                {open.inspect}
              </Button>
            </Authenticator>
          ) : null}
        </InspectionBar>
      ) : null}
    </>
  )
}

function LeaseEnd({ notice, progress, push }: PartProps) {
  const { noticeId, noticeType } = notice
  const { leaseEnd, delivery, isReadOnly } = progress
  if (!leaseEnd) return null
  const shown = leaseEnd.text === '-' ? undefined : leaseEnd.text
  const change = () =>
    push('/enter/change-device-time', {
      noticeId,
      noticeType,
      leaseTime: isReadOnly ? delivery.leaseEndTime : shown,
      deliveryTicketId: delivery.deliveryTicketId,
    })
  return (
    <View style="row items-center justify-between gap-8">
      <Text style="flex-1 text-14 text-2">{`设备退租时间：${leaseEnd.text}`}</Text>
      {leaseEnd.canChange ? (
        <RecordButton size="md" type="secondary" onPress={change}>
          修改时间
        </RecordButton>
      ) : null}
    </View>
  )
}

function Machines({ notice: { noticeId }, progress, push }: PartProps) {
  const open = (deviceInstanceId: HeldId) => {
    omega.onEvent('rizad_exitdetail_checkdetail_ck')
    const readonly = progress.isReadOnly ? '1' : undefined
    const query = objectToQuery({ deviceInstanceId, noticeId, readonly })
    push('/single-webview', { uri: `/v2/pages/exit/check-detail?${query}` })
  }
  return progress.lines.map(({ line, machines }, lineIndex) => (
    <Fragment key={lineIndex}>
      <Separator />
      <RequirementLine line={line}>
        {machines.map(({ machine, isChecked }, index) => (
          <InstanceDevice
            key={machine.deviceInstanceId ?? index}
            index={index}
            data={machine}
            itemStyle="bg-fill-1 rounded-8"
            isChecked={isChecked}
            checkResultErrNum={machine.exitCheckResultErrNum}
            onPress={isChecked ? () => open(machine.deviceInstanceId) : undefined}
          />
        ))}
      </RequirementLine>
    </Fragment>
  ))
}

function Progress(props: PartProps) {
  const { notice, progress } = props
  const { title, transport, deliverer, note } = progress
  return (
    <>
      <Bars {...props} />
      <Card style="gap-12">
        <View style="row items-center justify-between">
          <Title>{title}</Title>
          {hasLogistics(notice, transport) ? (
            <LogisticsLink kind="EXIT_NOTICE" noticeId={notice.noticeId} />
          ) : null}
        </View>
        {deliverer ? (
          <View style="row items-center gap-8">
            <Text style="text-14 text-2">{`交付人员：${deliverer.name}`}</Text>
            {deliverer.isDriver ? (
              <Badge size="sm" color="orange">
                代交付
              </Badge>
            ) : null}
          </View>
        ) : null}
        <LeaseEnd {...props} />
        <Machines {...props} />
        {note ? <Text style="text-14 text-2">{`备注：${note}`}</Text> : null}
      </Card>
    </>
  )
}

/** How far one vehicle's machines are, which its driver takes over for the store. */
export const DetailMainInfo = ({ code, ...props }: Props & { code: string }) => {
  const vehicle: NoticeVehicle | undefined = listOf(props.notice.transportWorkOrderList).find(
    ({ transportWorkOrderCode }) => transportWorkOrderCode === code,
  )
  return <Progress {...props} progress={vehicleProgress(props.notice, vehicle)} />
}

/** How far an exit is whose machines the store itself takes over. */
export const DetailMainInfoOld = (props: Props) => (
  <Progress {...props} progress={noticeProgress(props.notice)} />
)
