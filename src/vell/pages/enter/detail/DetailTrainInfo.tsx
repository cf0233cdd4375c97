import { Fragment } from 'react'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Modal } from '@/kit/overlays/Modal'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { HeldId, NoticeTicket, NoticeTrainee, NoticeVehicle } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation } from '@/services/routes'
import { deliveryFor } from './progress'

type Props = {
  notice: NoticeTicket
  vehicle?: NoticeVehicle
  push: ScreenNavigation['push']
  deleteTraner: (id: HeldId) => unknown
}

/** Who was shown on the site how the vehicle's machines work. */
export function DetailTrainInfo({ notice, vehicle, push, deleteTraner }: Props) {
  const isChecked = vehicle?.status === 'CHECKED'
  if (notice.driverDelivery === true || !(isChecked || vehicle?.status === 'FINISHED')) return null

  const delivery = deliveryFor(notice, vehicle)
  const open = (trainee?: NoticeTrainee) =>
    push('/enter/trainer-form', {
      ...trainee,
      noticeOrderId: notice.noticeId,
      deliveryOrderId: delivery?.deliveryOrderId,
    })
  const remove = ({ id, name }: NoticeTrainee) =>
    Modal.confirm({ title: `确认删除“${name ?? ''}”吗？`, onConfirm: () => deleteTraner(id) })

  return (
    <Card style="gap-12">
      <View style="row items-center justify-between">
        <Title>接受培训人员</Title>
        {isChecked ? (
          <Authenticator code="ORDER_NOTICE_DETAIL_TRAINER">
            <Button size="sm" type="secondary" onPress={() => open()}>
              添加培训人员
            </Button>
          </Authenticator>
        ) : null}
      </View>
      {listOf(delivery?.enterTrainerVOList).map((trainee, place) => (
        <Fragment key={trainee.id ?? place}>
          {place ? <Separator /> : null}
          <View style="gap-4">
            <View style="row items-center gap-16">
              <Text style="flex-1 text-16 text-500">{trainee.name || '-'}</Text>
              <Authenticator code="ORDER_NOTICE_DETAIL_TRAINER">
                {notice.noticeStatus !== 'COMPLETED' ? (
                  <Button type="flat" hitSlop={12} textStyle="text-danger" onPress={() => remove(trainee)}>
                    删除
                  </Button>
                ) : null}
                {isChecked ? (
                  <Button type="flat" hitSlop={12} onPress={() => open(trainee)}>
                    编辑
                  </Button>
                ) : null}
              </Authenticator>
            </View>
            {trainee.operationNo ? (
              <Text style="text-14 text-2">{`操作证：${trainee.operationNo}`}</Text>
            ) : null}
            {trainee.idCardNo ? <Text style="text-14 text-2">{`身份证号：${trainee.idCardNo}`}</Text> : null}
          </View>
        </Fragment>
      ))}
    </Card>
  )
}
