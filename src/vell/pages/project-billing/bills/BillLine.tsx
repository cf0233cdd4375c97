/*
 * Draws one bill as a box that folds: the head shows month, period, status and the sum still to
 * pay, the body the fees and a coloured notice. `Danger` puts a short form of the notice in the
 * head and `DangerBox` a fuller one in the body, both led by `dangerLevel`. The month in the head
 * and the whole body call the same `onOpen`.
 */
import { Badge } from '@/kit/Badge'
import { Chevron } from '@/kit/Chevron'
import { LabelValues } from '@/kit/LabelValues'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { BillRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { BillingCollapseItem } from '../parts/BillingCollapseItem'
import { periodOf } from '../parts/periods'
import { Yuan } from '../parts/Yuan'

/** What of the bill is late, else what soon will be. */
function Danger({ bill }: { bill: BillRecord }) {
  // The level is turned into a number because strict comparison follows: '2' and 2 both count as
  // overdue. A missing level becomes 0 or NaN, matches neither case and draws nothing.
  const danger = Number(bill.dangerLevel)
  if (danger === 2)
    return (
      <Text style="text-12 text-danger">
        已逾期 <Yuan value={bill.overdueAmount} style="text-600" />
      </Text>
    )
  return danger === 1 ? (
    <Text style="text-12 text-2">
      将逾期 <Yuan value={bill.deadlineOverdueAmount} style="text-600" />
    </Text>
  ) : null
}

function DangerBox({ bill }: { bill: BillRecord }) {
  const danger = Number(bill.dangerLevel)
  const lines = listOf(bill.upcomingOverdueDetail)
  // Needs detail lines as well as the level, though only the total is drawn. At level 2 without
  // them the code goes on to the next test, which returns null, so the body stays silent while the
  // head still names the overdue sum.
  if (danger === 2 && listOf(bill.overdueDetail).length)
    return (
      <View style="row justify-between rounded-6 bg-danger-6 pa-8">
        <Text style="text-danger">已逾期</Text>
        <Yuan value={bill.overdueAmount} style="text-danger" />
      </View>
    )
  // Past this point the level is 1 and there is at least one line, so the box below never stands
  // with a total alone.
  if (danger !== 1 || !lines.length) return null
  return (
    <View style="rounded-6 bg-warning-6 pa-8 gap-4">
      <View style="row justify-between">
        <Text>将逾期</Text>
        <Yuan value={bill.deadlineOverdueAmount} />
      </View>
      {lines.map(({ overdueDescription, overdueAmount }, index) => (
        <View key={index} style="row justify-between gap-12">
          <Text style="flex-1 text-12 text-2">{overdueDescription}</Text>
          <Yuan value={overdueAmount} style="text-12 text-2" />
        </View>
      ))}
    </View>
  )
}

type Props = { bill: BillRecord; onOpen: () => void }

/** One month's bill in the list of a year. */
export const BillLine = ({ bill, onOpen }: Props) => (
  <BillingCollapseItem
    renderTitle={() => (
      <View style="row justify-between gap-8">
        <Touchable throttleTime={300} hitSlop={8} style="gap-2" onPress={onOpen}>
          <View style="row items-center gap-6">
            <Text style="text-16 text-500">{bill.billMonth || '-'}</Text>
            <Chevron />
          </View>
          <Text style="text-12 text-3">{periodOf(bill.billStartDate, bill.billEndDate)}</Text>
        </Touchable>
        <View style="items-end gap-2">
          <View style="row items-center gap-6">
            {bill.billStatus === 'CREATED' ? (
              <Badge color="purple" size="sm">
                预估
              </Badge>
            ) : (
              <Text style="text-12 text-3">待核销</Text>
            )}
            <Yuan value={bill.amount2Pay} style="text-16 text-600" />
          </View>
          <Danger bill={bill} />
        </View>
      </View>
    )}
  >
    <Touchable throttleTime={300} style="gap-8" onPress={onOpen}>
      <LabelValues
        alignment="justify"
        data={[
          { label: '总费用', value: <Yuan value={bill.totalFee} /> },
          { label: '费用确认率', value: `${bill.feeConfirmationRate || 0}%` },
          { label: '已核销', value: <Yuan value={bill.billPaidAmount} /> },
          { label: '待核销', value: <Yuan value={bill.amount2Pay} /> },
        ]}
      />
      <DangerBox bill={bill} />
    </Touchable>
  </BillingCollapseItem>
)
