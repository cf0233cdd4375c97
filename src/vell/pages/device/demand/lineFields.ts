import type { Checked, FormField } from '@/kit/form/types'
import type { DemandLine, SpuNode } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { checkPrice, checkWhole } from './lineRules'

const { PARTIALLY } = constants.spu.select

const price = (name: 'taxMonthPrice' | 'taxDayPrice', label: string): FormField<DemandLine> => ({
  name,
  label,
  required: true,
  keyboardType: 'decimal-pad',
  maxLength: 8,
  valueType: 'number',
  rules: [({ value, values }: Checked<unknown, DemandLine>) => checkPrice(name, value, values.price)],
})

/** What a lead asks of a line is the number and the models; an opportunity also makes an offer. */
export function lineFields(type: SpuNode, isBusiness: boolean): FormField<DemandLine>[] {
  const models = listOf(type.subNode)
  return [
    { type: 'group', title: '租赁设备信息' },
    {
      name: 'num',
      label: '设备数量',
      type: 'number',
      valueType: 'number',
      layout: 'horizontal',
      min: 1,
      required: true,
      rules: [checkWhole],
    },
    ...(isBusiness
      ? [
          price('taxMonthPrice', '月租单价（含税）'),
          price('taxDayPrice', '日租单价（含税）'),
          {
            name: 'leasingDays',
            label: '预计租赁时长（天）',
            type: 'number',
            valueType: 'number',
            layout: 'horizontal',
            step: 0.5,
            min: 0,
            required: true,
            rules: [({ value }: Checked) => Number(value) > 0 || '点击添加租赁时间'],
          } satisfies FormField<DemandLine>,
        ]
      : []),
    { type: 'group', title: '设备型号' },
    { name: 'selectSpuType', type: 'modelChoice', required: true, hasModels: models.length > 0 },
    {
      name: 'models',
      type: 'selector',
      appearance: 'list',
      multiple: true,
      max: models.length,
      options: models,
      labelKey: 'name',
      valueKey: 'id',
      required: true,
      clearByNames: ['selectSpuType'],
      visible: ({ values }: { values: DemandLine }) => values.selectSpuType === PARTIALLY,
    },
  ]
}
