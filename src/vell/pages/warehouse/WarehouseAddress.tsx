import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconLocation } from '@/kit/icons/IconLocation'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { WarehouseRecord } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { addressLine } from './warehouseTexts'

/** Where a warehouse is; a press offers the phone's map apps. */
export function WarehouseAddress({ warehouse }: { warehouse: WarehouseRecord }) {
  const { address, addressTitle, lat, lng } = warehouse.address ?? {}
  const text = addressLine(warehouse)
  return (
    <Touchable
      aria-label={`在地图中查看${text}`}
      throttleTime={300}
      style="row items-center gap-4 min-height-40"
      onPress={() => devices.geo({ address, addressTitle: addressTitle || address, lat, lng })}
    >
      <IconLocation width={16} height={16} style={css('text-3')} />
      <Text numberOfLines={2} style="flex-1 text-14 text-2">
        {text}
      </Text>
      <Chevron />
    </Touchable>
  )
}
