import { useRef, useState } from 'react'
import { Card } from '@/kit/Card'
import { css, unit } from '@/kit/css'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { NoticeVehicle } from '@/services/apis/types'
import { DetailCarItem } from './DetailCarItem'
import type { NoticeKind } from './noticeKinds'
import { noticeKinds } from './noticeKinds'

type Props = {
  kind: NoticeKind
  vehicles: NoticeVehicle[]
  /** The chosen one's code. */
  value?: string | null
  onChange: (code: string) => void
}

const Count = ({ children }: { children: number }) => (
  <Text style="text-14 text-warning">{` ${children} `}</Text>
)

function Summary({ kind, vehicles }: Pick<Props, 'kind' | 'vehicles'>) {
  const finished = vehicles.filter(({ status }) => status === 'FINISHED').length
  return (
    <Text style="text-14 text-2 ph-12 pt-12">
      {kind === 'ENTER_NOTICE' ? (
        <>
          共{vehicles.length}辆车，已进场
          <Count>{finished}</Count>车
        </>
      ) : (
        <>
          本次退场由
          <Count>{vehicles.length}</Count>
          辆车运输
        </>
      )}
    </Text>
  )
}

/** The vehicles that move a notice's machines: a word about a single one, a strip to choose among several. */
export function NoticeVehicles({ kind, vehicles, value, onChange }: Props) {
  const strip = useRef<ScrollAreaHandle>(null)
  const [width, setWidth] = useState(unit(351))
  const [first] = vehicles
  if (!first) return null
  if (vehicles.length === 1) {
    return (
      <Card>
        <Text style="text-14">
          本次{noticeKinds[kind].word}设备由
          <Text style="text-14 text-warning">{`车辆（${first.vehicleInfo?.licensePlate || '-'}）`}</Text>
          运输
        </Text>
      </Card>
    )
  }
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - unit(24))}>
      <Summary kind={kind} vehicles={vehicles} />
      <ScrollArea
        ref={strip}
        horizontal
        role="radiogroup"
        aria-label="车辆"
        contentContainerStyle={css('pl-12 pt-8')}
      >
        {vehicles.map((vehicle, index) => (
          <DetailCarItem
            key={vehicle.transportWorkOrderCode ?? index}
            {...vehicle}
            index={index}
            value={value}
            onChange={({ value: code }) => onChange(String(code))}
            carlistRef={strip}
            carlistContentOffsetWidth={width}
            tabStyle={vehicles.length === 2 && 'width-170'}
          />
        ))}
      </ScrollArea>
    </View>
  )
}
