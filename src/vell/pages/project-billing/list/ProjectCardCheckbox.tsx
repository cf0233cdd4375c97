import { Card } from '@/kit/Card'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ReceivableRecord } from '@/services/apis/types'
import { NamedSum } from '../parts/NamedSum'
import { NameLines } from '../parts/NameLines'
import { isIn, toggled } from './chosen'

type Props = {
  data: ReceivableRecord
  checkedList: ReceivableRecord[]
  setCheckedList: (list: ReceivableRecord[]) => void
}

/** A project that a fund can be put on. */
export function ProjectCardCheckbox({ data, checkedList, setCheckedList }: Props) {
  const { projectName, lessee, lessor, totalAmount, feeConfirmationRate, amount2Pay } = data
  const isChecked = isIn(checkedList, data)
  return (
    <Card
      role="checkbox"
      aria-checked={isChecked}
      throttleTime={0}
      style="row gap-12"
      onPress={() => setCheckedList(toggled(checkedList, data))}
    >
      <ChoiceMark isChecked={isChecked} />
      <View style="flex-1 gap-4">
        <Text style="text-16 text-600">{projectName || '-'}</Text>
        <NameLines
          names={[
            ['承租方', lessee],
            ['出租方', lessor],
          ]}
        />
        <NamedSum label="总费用" value={totalAmount} />
        <Text style="text-14 text-2">费用确认率：{feeConfirmationRate || 0}%</Text>
        <NamedSum label="待收款" value={amount2Pay} style="text-14 text-500" />
      </View>
    </Card>
  )
}
