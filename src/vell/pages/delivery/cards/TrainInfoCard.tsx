import { TraineeRows } from '@/components/business/notice/TraineeRows'
import { Card } from '@/kit/Card'
import { Button } from '@/kit/Button'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { HeldId, NoticeTrainee, TransportWorkOrder } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'

type Props = TransportWorkOrder & { isVerified: boolean; deleteTraner: (id: HeldId) => unknown }

/** Whom the driver has shown on the site how the machines work. */
export function TrainInfoCard(props: Props) {
  const { driverDelivery, isVerified, isConfirm, noticeId, noticeType, deliveryOrderId } = props
  const trainees = listOf(props.trainerList)
  const isShown = driverDelivery && isVerified && noticeType === 'ENTER_NOTICE'
  if (!isShown || (isConfirm && !trainees.length)) return null

  const open = (trainee?: NoticeTrainee) =>
    navigate('/enter/trainer-form', { ...trainee, noticeOrderId: noticeId, deliveryOrderId })
  return (
    <Card style="gap-12">
      <View style="row items-center justify-between">
        <Title>接受培训人员</Title>
        {isConfirm ? null : (
          <Button size="sm" type="secondary" onPress={() => open()}>
            添加培训人员
          </Button>
        )}
      </View>
      <TraineeRows
        trainees={trainees}
        onDelete={isConfirm ? undefined : props.deleteTraner}
        onEdit={isConfirm ? undefined : open}
      />
    </Card>
  )
}
