import { Text } from '@/kit/Text'
import type { ExtraCostLine, Id } from '@/services/apis/types'
import { money, priceUtil } from '@/services/money'
import { LineList } from '../costs/LineList'
import { LineTile } from '../costs/LineTile'
import { Money } from '../costs/Money'
import { useLines, withLine } from '../costs/useLines'
import type { PickerProps } from '../fields/usePicking'
import { confirmRemoval } from './confirmRemoval'
import { optionText } from './partLines'

const FORM = '/repair/extra-cost-form'

const answers = {
  event: 'change:repair-extra-cost' as const,
  merge: (lines: ExtraCostLine[], line: ExtraCostLine) =>
    withLine(lines, line, ({ additionType }) => additionType === line.additionType),
}

type Props = PickerProps<ExtraCostLine[]> & {
  /** "EXIT" for a damage found when the machine came back. */
  damageType?: string | null
  orderId?: Id | null
  deviceInstanceId?: Id | null
  repairSolutionId?: Id | null
}

/** What a damage order charges beside the parts: one line for each kind of fee. */
export function PickerRepairExtraCost(props: Props) {
  const { lines, report, open } = useLines(answers, props)
  const remove = (index: number) =>
    confirmRemoval('确认要删除费用？', () => report(lines.filter((_, at) => at !== index)))

  return (
    <LineList
      lines={lines}
      total={money.print(money.add(...lines.map(({ amount }) => amount)))}
      hasLabel={Boolean(props['aria-label'])}
      emptyText="未添加附加服务费用"
      disabled={props.disabled}
      onAdd={() => open(FORM, { existedAdditionTypes: lines.map(({ additionType }) => additionType) })}
    >
      {(line, index) => (
        <LineTile
          title={optionText(line.additionTypeDesc)}
          titleEnd={
            <Text style={{ marginLeft: 'auto' }}>
              <Money amount={priceUtil.toTwoFloat(line.amount)} />
              {line.additionType === 'MAN_HOUR' ? `/${line.num ?? 0}小时` : ''}
            </Text>
          }
          onPress={props.disabled ? undefined : () => open(FORM, line, true)}
          onDelete={props.disabled ? undefined : () => remove(index)}
        >
          {line.remark ? <Text style="text-12 text-2">{line.remark}</Text> : null}
        </LineTile>
      )}
    </LineList>
  )
}
