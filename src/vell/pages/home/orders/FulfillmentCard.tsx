import { IconLine } from '@/components/business/screen/IconLine'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { IconAddress } from '@/kit/icons/IconAddress'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ServiceTicket } from '@/services/apis/types'
import { FULFILLMENT_STATUS, labelOf } from '@/services/constants'
import { navigate, push } from '@/services/context'
import { objectToQuery } from '@/services/objectToQuery'
import { omega } from '@/services/omega'
import { leaseText } from './leaseText'

function openTicket({ id, type }: NonNullable<ServiceTicket['repairDamageInfo']>) {
  if (type === 'DAMAGE') {
    omega.onEvent('ybus_orderhome_inservice_loss_ck')
    return push('/single-webview', {
      uri: `/v2/pages/repair/identify-damage-detail-lift?${objectToQuery({ id })}`,
    })
  }
  omega.onEvent('rizad_orderhome_inservice_otcrepair_ck')
  return navigate('/repair/detail', { id })
}

/** A machine's time on a site, and what is broken or to be paid for. */
export function FulfillmentCard({ order }: { order: ServiceTicket }) {
  const { deviceInstanceId, repairDamageInfo: ticket } = order
  return (
    <Card style="gap-12" onPress={() => navigate('/device/instance-detail', { deviceInstanceId })}>
      <View style="row gap-12">
        <Image
          source={order.imageUrl}
          resizeMode="cover"
          containerStyle="rounded-4 overflow-hidden"
          style="width-80 height-80"
        />
        <View style="flex-1 gap-4">
          <View style="row items-center gap-8">
            <Text numberOfLines={1} style="flex-1 text-16 text-500">
              {order.deviceName || '-'}
            </Text>
            <Text style="text-primary">{labelOf(FULFILLMENT_STATUS, order.status)}</Text>
          </View>
          <Text numberOfLines={1} style="text-12 text-2">
            {`自编号：${order.selfNo || '-'}`}
          </Text>
          <IconLine Icon={IconClockCircle} text={leaseText(order)} />
          <IconLine Icon={IconAddress} text={order.location?.address} />
        </View>
      </View>
      {ticket?.id ? (
        <Touchable
          throttleTime={300}
          style="row items-center gap-8 bg-fill-1 rounded-6 ph-12 min-height-44"
          onPress={() => openTicket(ticket)}
        >
          <Text numberOfLines={1} style="flex-1 text-13">
            {ticket.text}
          </Text>
          <Text style="text-13 text-primary">{ticket.statusDesc}</Text>
          <Chevron style="text-primary" />
        </Touchable>
      ) : null}
    </Card>
  )
}
