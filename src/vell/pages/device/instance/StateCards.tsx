/*
 * Shows two cards side by side: whether the machine is online, and its fuel or battery level. Both
 * read the same operating condition, which may be missing. `energyOf` decides which kind of energy
 * applies, and the caption and icon of the second card follow from that.
 */
import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { IconBatteryColorful } from '@/kit/icons/IconBatteryColorful'
import { IconSwitchOffColorful } from '@/kit/icons/IconSwitchOffColorful'
import { IconSwitchOnColorful } from '@/kit/icons/IconSwitchOnColorful'
import { IconTank } from '@/kit/icons/IconTank'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { DeviceOperatingCondition } from '@/services/apis/types'
import { labelOf, ONLINE_STATUS } from '@/services/constants'
import { energyOf } from './readings'

/**
 * The plain layout of both cards: caption above the content, icon at the right.
 */
const StateCard = ({
  caption,
  icon,
  children,
}: {
  caption: string
  icon: ReactNode
  children: ReactNode
}) => (
  <Card style="flex-1 row items-center justify-between mh-0 mt-0">
    <View style="gap-4">
      <Text style="text-12 text-2">{caption}</Text>
      {children}
    </View>
    {icon}
  </Card>
)

/** Whether the machine's terminal reports, and how much it has in its tank or battery. */
export function StateCards({ condition }: { condition?: DeviceOperatingCondition | null }) {
  // A status without a label, or no condition at all, reads as the `UNKNOWN` label.
  const online = labelOf(ONLINE_STATUS, condition?.onlineStatus) ?? ONLINE_STATUS.UNKNOWN.label
  // Just the exact online value turns the switch on; an unknown status shows the off icon beside
  // its own label.
  const isOnline = condition?.onlineStatus === ONLINE_STATUS.ONLINE.value
  // `text` may be something other than the number. The percent sign is added when it equals
  // `String(level)`: level 80 with text "80" reads 80%, while other wording stays bare. For the
  // icons a missing level counts as 0.
  const { isDiesel, level, text } = energyOf(condition)
  const Switch = isOnline ? IconSwitchOnColorful : IconSwitchOffColorful
  return (
    <View style="row gap-12 mh-12 mt-12">
      <StateCard caption="设备状态" icon={<Switch width={40} height={40} />}>
        <Text style="text-20 text-500">{online}</Text>
      </StateCard>
      <StateCard
        caption={isDiesel ? '设备油量' : '设备电量'}
        icon={
          isDiesel ? (
            <IconTank level={level ?? 0} width={40} height={40} />
          ) : (
            <IconBatteryColorful batteryLevel={level ?? 0} width={40} height={40} />
          )
        }
      >
        <Text style="text-20 text-500 text-din">
          {text}
          {text === String(level) ? <Text style="text-12">%</Text> : null}
        </Text>
      </StateCard>
    </View>
  )
}
