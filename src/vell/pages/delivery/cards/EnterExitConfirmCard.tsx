import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { TransportWorkOrder } from '@/services/apis/types'
import { ENTER_EXIT_NOTICE, labelOf } from '@/services/constants'
import { push } from '@/services/context'
import { devices } from '@/services/devices'
import { numberOf } from '@/services/numberOf'

type Props = TransportWorkOrder & { isVerified: boolean }

/** After a driver's inspection in the store's name: has the customer confirmed it? */
export function EnterExitConfirmCard(props: Props) {
  const { driverDelivery, isVerified, isConfirm, noticeId, noticeType, deliveryOrderId } = props
  if (!driverDelivery || !isVerified) return null

  const word = labelOf(ENTER_EXIT_NOTICE, noticeType) ?? ''
  const isSent = numberOf(props.sendConfirmNum) > 0
  const confirm = () =>
    push('/enter/sign-confirm-order', { noticeId, noticeType, deliveryTicketId: deliveryOrderId })

  return (
    <Card style="gap-12">
      <View style="row items-center gap-8">
        <IconCheckCircleFilled width={20} height={20} style={css('text-success')} />
        <Text style="text-16 text-500">
          {isConfirm ? `客户已确认${word}` : isSent ? `${word}确认已发送` : '设备完成验机'}
        </Text>
      </View>
      {isConfirm ? null : (
        <View style="row gap-12">
          <Button type="tertiary" style="flex-1" onPress={() => devices.tel(props.partyBSignatory?.phoneNo)}>
            联系授权人
          </Button>
          <Button style="flex-1" onPress={confirm}>
            {isSent ? '再次发送' : `${word}确认`}
          </Button>
        </View>
      )}
    </Card>
  )
}
