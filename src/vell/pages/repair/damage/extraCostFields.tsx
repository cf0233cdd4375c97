import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { FieldDescriptor } from '@/kit/form/types'
import { IconHelpCircleFilled } from '@/kit/icons/IconHelpCircleFilled'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { Amount, DictItem } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import type { ParamsOf } from '@/services/routes'
import { chargedHourRules, priceRules } from '../amountRules'
import { note } from '../fault/partFields'
import { cleanFeeOf, hourRateOf, isCleaning, isLabour } from './damageCosts'
import type { Figures } from './damageCosts'

export type ExtraCost = Partial<ParamsOf<'/repair/extra-cost-form'>>

const AMOUNT = '金额 (元）'

const CleaningLabel = ({ onPress }: { onPress: () => void }) => (
  <Button type="flat" aria-label="查看清洗费" hitSlop={10} style="row items-center" onPress={onPress}>
    <View style="row items-center gap-4">
      <Text>{AMOUNT}</Text>
      <IconHelpCircleFilled width={16} height={16} style={css('text-3')} />
    </View>
  </Button>
)

const HourRate = ({ fee, hours }: { fee?: Amount | null; hours?: Amount | null }) => (
  <Tile>
    <Text style="text-12 text-2">
      当前维修工时费单价为 <Text style="text-danger">{`${hourRateOf(fee, hours)}元/小时`}</Text>，工时按{' '}
      <Text style="text-danger">{`${hours || hours === 0 ? hours : '-'}小时`}</Text> 计算
    </Text>
  </Tile>
)

/** The settings of those fields that depend on what is chosen. */
export function settingsFor(
  values: ExtraCost,
  figures: Figures,
  showCleanFees: () => void,
  /** The fee comes from a saved line and still belongs to its pollution level. */
  isOldFee: boolean,
) {
  const { additionType, pollutionLevel, damageType, num, manHourFee, amount } = values
  const isFixed =
    isCleaning(additionType) &&
    (isOldFee || !pollutionLevel || numberOf(cleanFeeOf(pollutionLevel, figures)) > 0)
  const hasFees = isCleaning(additionType) && figures.cleanFees.length > 0
  return {
    amount: {
      disabled: isFixed,
      renderLabel: hasFees ? <CleaningLabel onPress={showCleanFees} /> : undefined,
    },
    manHourFee: { helpText: <HourRate fee={manHourFee ?? amount} hours={num} /> },
    remark: { required: additionType === 'OTHERS' && damageType !== 'EXIT' },
  }
}

const digits = { type: 'input', required: true, keyboardType: 'decimal-pad' } as const

export function extraCostFields(
  start: ExtraCost,
  types: DictItem[],
  isOld: boolean,
  settings: ReturnType<typeof settingsFor>,
): FieldDescriptor<ExtraCost>[] {
  return [
    { type: 'group', name: 'fee' },
    {
      name: 'additionType',
      label: '费用项',
      type: 'selector',
      appearance: 'button',
      required: true,
      options: types,
      labelKey: 'name',
      valueKey: 'code',
      disabled: isOld,
      disabledValues: start.existedAdditionTypes,
    },
    {
      name: 'pollutionLevel',
      label: '污染等级',
      type: 'selector',
      appearance: 'button',
      columns: 3,
      required: true,
      options: [1, 2, 3].map((value) => ({ label: `${value}级`, value })),
      visible: ({ additionType }: ExtraCost) => isCleaning(additionType),
    },
    {
      ...digits,
      name: 'amount',
      label: AMOUNT,
      rules: priceRules,
      visible: ({ additionType }: ExtraCost) => !isLabour(additionType),
      ...settings.amount,
    },
    {
      ...digits,
      name: 'num',
      label: '维修工时（小时）',
      placeholder: '请填写维修工时',
      rules: chargedHourRules,
      visible: ({ additionType }: ExtraCost) => isLabour(additionType),
    },
    {
      ...digits,
      name: 'manHourFee',
      label: '工时费（元）',
      placeholder: '请填写工时费',
      rules: priceRules,
      visible: ({ additionType }: ExtraCost) => isLabour(additionType),
      ...settings.manHourFee,
    },
    { type: 'group', name: 'remark' },
    { ...note('remark', '备注', '请填写附加服务费用说明'), ...settings.remark },
  ]
}
