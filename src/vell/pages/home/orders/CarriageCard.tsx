import type { ReactElement } from 'react'
import { CarriedDevice } from '@/components/business/dispatch/CarriedDevice'
import { RouteStop, RouteTimeline } from '@/components/business/dispatch/RouteTimeline'
import { placeText, stopTime } from '@/components/business/dispatch/stopTexts'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { Expander } from '@/kit/Expander'
import { NameLine } from '@/kit/NameLine'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CarriedLine, CarrierOrder, TransportWorkOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

const SHOWN = 3

type StopProps = { contacts?: string | null; time?: string | number | null }

const Contact = ({ contacts, time }: StopProps) => (
  <View style="row items-center gap-8">
    <NameLine style="text-14 text-500">{contacts || '-'}</NameLine>
    <View style="width-1 height-12 bg-line-2" />
    <Text style="flex-none text-14 text-din">{stopTime(time)}</Text>
  </View>
)

const Lines = ({ lines }: { lines: CarriedLine[] }) => (
  <View style="gap-8">
    {lines.map((line, index) => (
      <CarriedDevice key={index} line={line} />
    ))}
  </View>
)

type Props = {
  data: CarrierOrder | TransportWorkOrder
  status?: string
  /** What the user may do about it. */
  buttons: ReactElement[]
}

/** Machines on their way: whose, from where to where, and which. */
export function CarriageCard({ data, status, buttons }: Props) {
  const { expressOrderCode, driverDelivery, storeName, distanceStr, loadingInfo, unloadingInfo } = data
  const lines = listOf(data.deviceCustomerSellItems)
  return (
    <Card style="gap-12">
      <View style="gap-4">
        {/* Some states take a whole sentence: it goes under the number. */}
        <View style="row wrap items-center justify-between gap-8">
          <View style="row items-center gap-8">
            <Text numberOfLines={1} style="text-16 text-500">
              {`承运单号：${expressOrderCode || '-'}`}
            </Text>
            {driverDelivery ? (
              <Badge color="orange" type="pure">
                代交付
              </Badge>
            ) : null}
          </View>
          <Text style="text-warning">{status}</Text>
        </View>
        <Text style="text-2">{`客户：${storeName || '-'}`}</Text>
      </View>
      <Separator />
      <RouteTimeline
        distance={distanceStr}
        from={
          <RouteStop
            time={<Contact contacts={loadingInfo?.contacts} time={loadingInfo?.loadingTime} />}
            person={null}
            place={placeText(loadingInfo?.loadingAddress)}
          />
        }
        to={
          <RouteStop
            time={<Contact contacts={unloadingInfo?.contacts} time={unloadingInfo?.unloadingTime} />}
            person={null}
            place={placeText(unloadingInfo?.unloadingAddress)}
          />
        }
      />
      {lines.length ? (
        <>
          <Separator />
          <Lines lines={lines.slice(0, SHOWN)} />
          {lines.length > SHOWN ? (
            <Expander dense openText="查看更多">
              <Lines lines={lines.slice(SHOWN)} />
            </Expander>
          ) : null}
        </>
      ) : null}
      {buttons.length ? (
        <>
          <Separator />
          <View style="row wrap justify-end gap-8">{buttons}</View>
        </>
      ) : null}
    </Card>
  )
}
