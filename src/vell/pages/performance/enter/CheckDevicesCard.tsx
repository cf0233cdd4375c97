import { AmountStepper } from '@/components/business/fields/AmountStepper'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { SPUName } from '@/components/business/machine/SPUName'
import { Card } from '@/kit/Card'
import { Field } from '@/kit/Field'
import { View } from '@/kit/View'
import type { EnterApplyDevice, HeldId } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { isCount, withLine } from '../counts'
import { LineChoice } from '../parts/LineChoice'
import { dayRules, toggled, withDays } from './lines'
import { RefitField } from './RefitField'

type Props = {
  options: EnterApplyDevice[]
  onChange: (lines: EnterApplyDevice[]) => void
  orderId: HeldId
}

/** The lines of a lease order: which of them come now, how many machines and for how long. */
export function CheckDevicesCard({ options, onChange, orderId }: Props) {
  const change = (line: EnterApplyDevice, index: number) => {
    if (isCount(line.num ?? 0, line.maxNum)) onChange(withLine(options, index, line))
  }
  return options.map((line, index) => (
    <Card key={line.customerOrderDeviceId ?? index} style="gap-12">
      <LineChoice
        name={line.deviceName}
        isChecked={line.isCheck}
        onToggle={() => change(toggled(line), index)}
      >
        <LineName line={line} />
      </LineChoice>
      <Field label="进场台量" required layout="horizontal">
        <AmountStepper
          min={1}
          value={line.num}
          onChange={({ value }) => change({ ...line, num: value ?? 1 }, index)}
        />
      </Field>
      <RefitField item={line} index={index} handleChange={change} orderId={orderId} />
      <Field label="预计使用时长（天）" required layout="horizontal" defaultValidating rules={dayRules}>
        <AmountStepper
          min={0}
          max={1000}
          step={0.5}
          value={line.leasingDays ?? 1}
          onChange={({ value }) => change(withDays(line, value ?? 0), index)}
        />
      </Field>
    </Card>
  ))
}

/** What a line's machines are, and what is special about them. */
export function LineName({ line }: { line: EnterApplyDevice }) {
  const { deviceName, spuMapping, tags } = line
  return (
    <View style="gap-8">
      <SPUName
        name={deviceName}
        childrenNodes={spuMapping?.mappings}
        childrenNameKey="spuName"
        partial={spuMapping?.selectSpuType === constants.spu.select.PARTIALLY}
      />
      <DeviceTags size="sm" data={tags} />
    </View>
  )
}
