import { useState } from 'react'
import { PlaceLine } from '@/components/business/map/PlaceLine'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { IconChevronUp } from '@/kit/icons/IconChevronUp'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { HeldId, ModelCount } from '@/services/apis/types'
import { push } from '@/services/context'
import { roomOf } from '../parts/needs'
import type { Need } from '../parts/needs'
import { stockText } from '../parts/stockText'
import type { PlannedDevice, PlannedLocation } from './plan'

type Props = {
  index: number
  data: PlannedLocation
  noticeTicketId: HeldId
  deviceCount: Need[]
  onDeviceCountChange: (deviceIndex: number, chosen: ModelCount[]) => void
}

/** One place of the merchant, and what it gives for a site. */
export function EnterLocationCard({ index, data, noticeTicketId, deviceCount, onDeviceCountChange }: Props) {
  const [isOpen, setIsOpen] = useState(true)
  const { existLocation, dispatchDevices } = data
  const { locationId, locationType, locationName, projectDistanceStr, areaAddressModel } = existLocation ?? {}

  const choose = (device: PlannedDevice, deviceIndex: number) => {
    const { customerSellItemId, count } = device
    void push('/distribution/inventory-picker', {
      device,
      noticeTicketId,
      locationId,
      locationType,
      maxCount: roomOf(deviceCount, { customerSellItemId, chosen: count }),
      onResult: (chosen) => onDeviceCountChange(deviceIndex, chosen),
    })
  }

  return (
    <Card>
      <View role="group" aria-label={locationName ?? undefined} style="gap-8">
        <View style="row items-center justify-between gap-12">
          <Text style="flex-1 text-16 text-500">{`存放地${index + 1}:${locationName ?? ''}`}</Text>
          <Button
            type="flat"
            aria-expanded={isOpen}
            aria-label={`${isOpen ? '收起' : '展开'}${locationName ?? ''} ${projectDistanceStr ?? ''}`}
            hitSlop={12}
            throttleTime={100}
            textStyle="text-12 text-2"
            IconRight={isOpen ? IconChevronUp : IconChevronDown}
            onPress={() => setIsOpen(!isOpen)}
          >
            {projectDistanceStr}
          </Button>
        </View>
        <PlaceLine
          place={areaAddressModel && { ...areaAddressModel, fullAddress: areaAddressModel.address }}
        />
        {isOpen
          ? dispatchDevices.map((device, deviceIndex) => (
              <View
                key={deviceIndex}
                role="group"
                aria-label={device.customerSellItemName ?? undefined}
                style="gap-8"
              >
                <Separator />
                <View style="row items-center justify-between gap-12 pv-4">
                  <View style="flex-1 gap-4">
                    <Text style="text-500">{device.customerSellItemName}</Text>
                    <Text style="text-12 text-2">{stockText(device)}</Text>
                  </View>
                  <View>
                    <Button size="sm" type="secondary" onPress={() => choose(device, deviceIndex)}>
                      选设备
                    </Button>
                    {device.count ? (
                      <Badge floating type="reverse" color="red" size="xs" shape="round">
                        {device.count}
                      </Badge>
                    ) : null}
                  </View>
                </View>
              </View>
            ))
          : null}
      </View>
    </Card>
  )
}
