/*
 * Draws fee rows for a month or a machine, each with a head and, in the `Line` forms, a body that
 * folds out. `MonthHead` can stand alone or serve as the head of `MonthLine`, and `DeviceLine`
 * chooses between two heads. Both bodies call `onOpen` wherever they are pressed. The contract
 * summary is shared by all heads and takes no room when there is nothing to say.
 */
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { LabelValues } from '@/kit/LabelValues'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FeeStatisticsItem } from '@/services/apis/types'
import { BillingCollapseItem } from '../parts/BillingCollapseItem'
import { periodOf } from '../parts/periods'
import { Yuan } from '../parts/Yuan'
import { contractSummary } from './contractSummary'

/**
 * `onOpen` leads to the fee's own page and has nothing to do with folding the box, which is left
 * to `BillingCollapseItem`.
 */
type Props = { fee: FeeStatisticsItem; onOpen: () => void }

const Summary = ({ fee }: { fee: FeeStatisticsItem }) => {
  const text = contractSummary(fee)
  // An empty text gives null instead of an empty `Text`, so no blank line or gap is left in the
  // head.
  return text ? <Text style="text-12 text-3 text-right">{text}</Text> : null
}

/** A month's head: its name leads on, the sum stands at the end. */
export const MonthHead = ({ fee, onOpen }: Props) => (
  <View style="gap-2">
    <View style="row items-center justify-between">
      <Button type="flat" hitSlop={12} style="ph-0" onPress={onOpen}>
        <View style="row items-center gap-6">
          <Text style="text-16 text-500">{fee.month || '-'}</Text>
          <Chevron />
        </View>
      </Button>
      <Yuan value={fee.totalAmount} style="text-16 text-600" />
    </View>
    <View style="row items-center justify-between gap-8">
      <Text style="text-12 text-3">{periodOf(fee.startDate, fee.endDate)}</Text>
      <Summary fee={fee} />
    </View>
  </View>
)

/**
 * The month can be opened from two places, its name in the head and the body. A missing
 * confirmation rate is shown as `0%`, the same as a rate of zero.
 */
export const MonthLine = ({ fee, onOpen }: Props) => (
  <BillingCollapseItem renderTitle={() => <MonthHead fee={fee} onOpen={onOpen} />}>
    <Touchable throttleTime={300} style="gap-8" onPress={onOpen}>
      <LabelValues
        alignment="justify"
        data={[
          { label: '总费用', value: <Yuan value={fee.totalAmount} /> },
          { label: '费用确认率', value: `${fee.confirmedRate || 0}%` },
        ]}
      />
    </Touchable>
  </BillingCollapseItem>
)

/** A machine's head within a month, which only opens the box. */
const DeviceHead = ({ fee }: { fee: FeeStatisticsItem }) => (
  <View style="gap-2">
    <View style="row items-center justify-between gap-8">
      <Text style="flex-1 text-16 text-500">{fee.deviceCode || '-'}</Text>
      <Yuan value={fee.totalAmount} style="text-16 text-600" />
    </View>
    <View style="row items-center justify-between gap-8">
      <Text style="text-12 text-3">{fee.machineType || '-'}</Text>
      <Summary fee={fee} />
    </View>
  </View>
)

/** A machine's head with its days, whose name leads on. */
const DeviceLink = ({ fee, onOpen }: Props) => (
  <View style="gap-2">
    <View style="row wrap gap-8">
      <Touchable throttleTime={300} hitSlop={8} style="gap-2" onPress={onOpen}>
        <View style="row items-center gap-6">
          <Text style="text-16 text-500">{fee.deviceCode || '-'}</Text>
          <Chevron />
        </View>
        <Text style="text-12 text-3">{fee.machineType || '-'}</Text>
      </Touchable>
      <View style="flex-auto items-end gap-2">
        <Yuan value={fee.totalAmount} style="text-16 text-600" />
        <Text style="text-12 text-3">{periodOf(fee.startDate, fee.endDate, { format: 'YYYY-MM-DD' })}</Text>
      </View>
    </View>
    <Summary fee={fee} />
  </View>
)

/**
 * Without `isLinked` the head has no press of its own and `onOpen` is reached only through the
 * unfolded body. With it the machine's code in the head leads on as well, and the head also shows
 * the fee's period, which a list within a single month can do without. The four parts in the body
 * are shown as they come, and no sum is worked out here: the total in the head is a separate
 * field.
 */
export const DeviceLine = ({ fee, onOpen, isLinked }: Props & { isLinked?: boolean }) => (
  <BillingCollapseItem
    renderTitle={() => (isLinked ? <DeviceLink fee={fee} onOpen={onOpen} /> : <DeviceHead fee={fee} />)}
  >
    <Touchable throttleTime={300} style="gap-8" onPress={onOpen}>
      <LabelValues
        alignment="justify"
        data={[
          { label: '租金小计', value: <Yuan value={fee.totalRentAmount} /> },
          { label: '物流费', value: <Yuan value={fee.totalFreightAmount} /> },
          { label: '其他费用', value: <Yuan value={fee.totalOtherFeeAmount} /> },
          { label: '其他调整', value: <Yuan value={fee.totalOtherAdjustAmount} /> },
        ]}
      />
    </Touchable>
  </BillingCollapseItem>
)
