import { Fragment, useState } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { IconChevronUp } from '@/kit/icons/IconChevronUp'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { RentingDevices } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { groupsOf } from './exit'

/** The machines that the order has on its site, one by one, for who wants to see them. */
export function RentingCard({ renting }: { renting?: RentingDevices | null }) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <Card style="gap-12">
      <Button
        type="flat"
        aria-expanded={isOpen}
        IconRight={isOpen ? IconChevronUp : IconChevronDown}
        style="min-height-40"
        onPress={() => setIsOpen(!isOpen)}
      >
        查看在租设备
      </Button>
      {isOpen
        ? groupsOf(renting).map(({ customerSellItemName, num, rentingDeviceInstances }, groupIndex) => (
            <Fragment key={groupIndex}>
              {groupIndex ? <Separator /> : null}
              <View style="gap-8">
                <View style="row justify-between gap-8">
                  <Text style="flex-1 text-14 text-500">{customerSellItemName}</Text>
                  <Text style="text-14 text-warning">{`×${num ?? 0}`}</Text>
                </View>
                {listOf(rentingDeviceInstances).map(({ selfNo, hasLending }, index) => (
                  <View key={index} style="row items-center gap-8">
                    <Text style="text-14 text-2">{`设备${index + 1}：${selfNo ?? '-'}`}</Text>
                    {hasLending ? (
                      <Badge size="xs" color="purple">
                        借入
                      </Badge>
                    ) : null}
                  </View>
                ))}
              </View>
            </Fragment>
          ))
        : null}
    </Card>
  )
}
