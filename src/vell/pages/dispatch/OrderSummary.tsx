import { RouteStop, RouteTimeline } from '@/components/business/dispatch/RouteTimeline'
import { placeText, stopTime } from '@/components/business/dispatch/stopTexts'
import { Banner } from '@/kit/Banner'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CarrierOrder } from '@/services/apis/types'
import { maskedPhone } from '@/services/masking'

const personText = (person?: { contacts?: string | null; phone?: string | null } | null) =>
  `${person?.contacts || '-'} ${maskedPhone(person?.phone) || '-'}`

/** What is to be moved, from where to where, and what the carrier earns with it. */
export const OrderSummary = ({ order }: { order: CarrierOrder }) => {
  const { driverDelivery, distanceStr, settleFreight, driverDeliveryFee, storeName } = order
  const { loadingInfo, unloadingInfo } = order
  return (
    <Card style="gap-12">
      {driverDelivery ? (
        <Banner type="warning" style="rounded-4">
          本单需要司机代交付
        </Banner>
      ) : null}
      <View style="row items-center justify-between gap-8">
        <Text style="text-14">
          全程 <Text style="text-600">{distanceStr || 0}</Text> 运费{' '}
          <Text style="text-600 text-din">{settleFreight || 0}</Text> 元
        </Text>
        {driverDelivery ? (
          <Text style="text-14 text-2">
            预估代交付 <Text style="text-din">{driverDeliveryFee || 0}</Text> 元
          </Text>
        ) : null}
      </View>
      <Text style="text-14 text-2">{`客户：${storeName || '-'}`}</Text>
      <Separator />
      <RouteTimeline
        from={
          <RouteStop
            time={stopTime(loadingInfo?.loadingTime)}
            person={personText(loadingInfo)}
            place={placeText(loadingInfo?.loadingAddress)}
          />
        }
        to={
          <RouteStop
            time={stopTime(unloadingInfo?.unloadingTime)}
            person={personText(unloadingInfo)}
            place={placeText(unloadingInfo?.unloadingAddress)}
          />
        }
      />
    </Card>
  )
}
