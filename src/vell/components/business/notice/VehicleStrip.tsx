import { useRef, useState } from 'react'
import { css, unit } from '@/kit/css'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import type { NoticeVehicle } from '@/services/apis/types'
import { DetailCarItem } from './DetailCarItem'

type Props = {
  vehicles: NoticeVehicle[]
  /** The chosen vehicle's code. */
  value?: string | null
  onChange: (vehicle: NoticeVehicle) => void
  /** The text in a tab's corner; left out, a finished entry has "进场完成" there. */
  badgeOf?: (vehicle: NoticeVehicle) => string | undefined
}

/** A notice's vehicles side by side, one of them chosen. */
export function VehicleStrip({ vehicles, value, onChange, badgeOf }: Props) {
  const strip = useRef<ScrollAreaHandle>(null)
  const [width, setWidth] = useState(unit(351))
  return (
    <ScrollArea
      ref={strip}
      horizontal
      role="radiogroup"
      aria-label="车辆"
      contentContainerStyle={css('pl-12 pt-8')}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - unit(24))}
    >
      {vehicles.map((vehicle, index) => (
        <DetailCarItem
          key={vehicle.transportWorkOrderCode ?? index}
          {...vehicle}
          badge={badgeOf?.(vehicle)}
          index={index}
          value={value}
          onChange={() => onChange(vehicle)}
          carlistRef={strip}
          carlistContentOffsetWidth={width}
          tabStyle={vehicles.length === 2 && 'width-170'}
        />
      ))}
    </ScrollArea>
  )
}
