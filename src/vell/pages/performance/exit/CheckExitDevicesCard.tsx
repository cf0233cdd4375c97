import { AmountStepper } from '@/components/business/fields/AmountStepper'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { Card } from '@/kit/Card'
import { Field } from '@/kit/Field'
import { Text } from '@/kit/Text'
import type { ExitApplyDevice } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { withLine } from '../counts'
import { LineChoice } from '../parts/LineChoice'
import { counted } from './exit'

type Props = { options: ExitApplyDevice[]; onChange: (lines: ExitApplyDevice[]) => void }

/** What an order has on its site: which of it leaves, and how many machines. */
export function CheckExitDevicesCard({ options, onChange }: Props) {
  return options.map((line, index) => {
    const { customerSellItemId, customerSellItemName, tags, isCheck, haveDeviceOtherOrderMsg } = line
    const most = numberOf(line.maxCount)
    const change = (changed: ExitApplyDevice) => onChange(withLine(options, index, changed))
    return (
      <Card key={customerSellItemId ?? index} style="gap-12">
        <LineChoice
          name={customerSellItemName}
          isChecked={isCheck}
          onToggle={() => change(counted(line, !isCheck))}
        />
        <DeviceTags size="sm" data={tags} />
        <Field
          label="退场台量"
          renderLabel={
            <Text style="text-14">
              退场台量 <Text style="text-12 text-2">{`可退场${most}台`}</Text>
            </Text>
          }
          required
          layout="horizontal"
        >
          <AmountStepper
            min={most > 0 ? 1 : 0}
            max={most}
            value={numberOf(line.count) || 1}
            onChange={({ value }) => change(counted({ ...line, count: value }))}
          />
        </Field>
        {isCheck && haveDeviceOtherOrderMsg ? (
          <Text style="text-12 text-warning">{haveDeviceOtherOrderMsg}</Text>
        ) : null}
      </Card>
    )
  })
}
