import { TraineeRows } from '@/components/business/notice/TraineeRows'
import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import { Button } from '@/kit/Button'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { HeldId, NoticeTicket, NoticeTrainee, NoticeVehicle } from '@/services/apis/types'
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
  const mayChange = Boolean(useAuth().checkAuthority('ORDER_NOTICE_DETAIL_TRAINER'))
  const isChecked = vehicle?.status === 'CHECKED'
  if (notice.driverDelivery === true || !(isChecked || vehicle?.status === 'FINISHED')) return null

  const delivery = deliveryFor(notice, vehicle)
  const open = (trainee?: NoticeTrainee) =>
    push('/enter/trainer-form', {
      ...trainee,
      noticeOrderId: notice.noticeId,
      deliveryOrderId: delivery?.deliveryOrderId,
    })

  return (
    <Card style="gap-12">
      <View style="row items-center justify-between">
        <Title>接受培训人员</Title>
        {mayChange && isChecked ? (
          <Button size="sm" type="secondary" onPress={() => open()}>
            添加培训人员
          </Button>
        ) : null}
      </View>
      <TraineeRows
        trainees={delivery?.enterTrainerVOList}
        onDelete={mayChange && notice.noticeStatus !== 'COMPLETED' ? deleteTraner : undefined}
        onEdit={mayChange && isChecked ? open : undefined}
      />
    </Card>
  )
}
