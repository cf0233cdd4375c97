import { Badge } from '@/kit/Badge'
import { Text } from '@/kit/Text'
import type { Id, RepairPartLine } from '@/services/apis/types'
import { priceUtil } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { omega } from '@/services/omega'
import { LineList } from '../costs/LineList'
import { LineTile } from '../costs/LineTile'
import { Money } from '../costs/Money'
import { useLines } from '../costs/useLines'
import type { PickerProps } from '../fields/usePicking'
import { confirmRemoval } from './confirmRemoval'
import { costOf, formatAmount, formatCosts, optionText, withoutPart } from './partLines'
import { Note, PartFault } from './PartTexts'

type Line = RepairPartLine
type Props = PickerProps<Line[]> & { repairSolutionId?: Id | null; repairType?: string | null }

const answers = {
  event: 'change:repair-parts-cost' as const,
  merge: (_: Line[], { value }: { value?: Line[] | null }) => value ?? [],
}

/** Which parts of a repair the customer pays for: all are chosen and priced on one screen. */
export function PickerRepairPartsCost(props: Props) {
  const { repairType, disabled } = props
  const { lines, report, open } = useLines(answers, props)

  const edit = () => {
    omega.onEvent('rizad_lossorder_create_edititem_ck')
    void open('/repair/parts-cost-form', { defaultValue: lines, repairType, formatAmount }, true)
  }
  const remove = (line: Line) => {
    omega.onEvent('rizad_lossorder_create_removeitem_ck')
    confirmRemoval('确认要删除该费用？', () => report(withoutPart(lines, line)))
  }
  return (
    <LineList
      lines={lines}
      total={formatCosts(lines)}
      hasLabel={Boolean(props['aria-label'])}
      hint="修复或更换异常部件的费用"
      emptyText="未添加"
      disabled={disabled}
      onAdd={edit}
    >
      {(line) => {
        const way = optionText(line.repairWayDesc)
        const hasCost = numberOf(line.price) !== 0 && repairType !== 'INNER_NOT_OUTER'
        return (
          <LineTile
            photos={line.beforeFiles ?? []}
            title={line.repairPartName}
            titleEnd={
              <>
                <Text>{`x${line.num ?? 0}`}</Text>
                {way ? <Badge size="sm">{way}</Badge> : null}
              </>
            }
            onPress={disabled ? undefined : edit}
            onDelete={disabled ? undefined : () => remove(line)}
          >
            <PartFault line={line} />
            <Note label="故障描述" text={line.errorSituation} />
            {hasCost ? (
              <Text style="text-12 text-2">
                总配件费：
                <Money amount={priceUtil.toTwoFloat(costOf(line))} />
              </Text>
            ) : null}
          </LineTile>
        )
      }}
    </LineList>
  )
}
