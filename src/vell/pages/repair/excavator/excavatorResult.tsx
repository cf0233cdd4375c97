/*
 * Describes the form for a repair's result and converts between the order and the form's flat
 * values. Each part of the order gets its own set of fields, named by namesOf with the part's id;
 * building the fields, filling them and sending them all use these names, so that an answer finds
 * its way back to its part. The answer on sceneType uncovers the questions about the parts and the
 * fees, and a part's own answer uncovers its photos and cost. costField and photoField also serve
 * the form of a single fee.
 */
import { optionText } from '@/components/business/repair/partLines'
import { Badge } from '@/kit/Badge'
import type { FormField, FormValues } from '@/kit/form/types'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ExcavatorRepairOrder, RepairPartLine } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { excavatorCostRules } from '../amountRules'
import { note } from '../fault/partFields'

const { sceneType, repairWay } = constants.repair
/**
 * Compared strictly with the form's value, so the answer must be the number 1; the text '1' would
 * keep the part's photos and cost hidden.
 */
const REPAIRED = 1

/** The form's fields for one part. */
const namesOf = ({ id }: RepairPartLine) => ({
  repaired: `repaired_${id}`,
  afterFiles: `afterFiles_${id}`,
  compareFiles: `compareFiles_${id}`,
  errCost: `errCost_${id}`,
  voucherFiles: `voucherFiles_${id}`,
})

type Given = { values: FormValues }

const isOnSite = ({ values }: Given) => values.sceneType === sceneType.YES.code

/**
 * A missing or zero count is shown as x1.
 */
const PartLabel = ({ line }: { line: RepairPartLine }) => (
  <View style="flex-1 gap-12">
    <View style="row items-center gap-8">
      <Title>{line.repairPartName || '-'}</Title>
      <Text style="text-danger">{`x${line.num || 1}`}</Text>
      <Badge size="sm" color="purple">
        {optionText(line.repairWayDesc)}
      </Badge>
    </View>
    <Separator />
    <Text>该部件是否发生维修</Text>
  </View>
)

/**
 * The default of 3 is also written out in the help texts below as 1-3张, which must follow if it
 * changes.
 */
export const photoField = (name: string, label: string, maxFiles = 3) =>
  ({ name, label, type: 'image', watermarked: true, maxFiles, required: true }) as const

export const costField = (name: string, label: string) =>
  ({
    name,
    label,
    type: 'input',
    keyboardType: 'decimal-pad',
    valueType: 'number',
    append: '元',
    required: true,
    rules: excavatorCostRules,
  }) as const

function fieldsOfPart(line: RepairPartLine): FormField[] {
  const names = namesOf(line)
  const ofRepaired = {
    visible: (given: Given) => isOnSite(given) && given.values[names.repaired] === REPAIRED,
    clearByNames: [names.repaired],
  }
  // A part whose repairWay is undefined counts as new too, since NaN differs from the code, and so
  // asks for comparison photos.
  const isNew = Number(line.repairWay) !== repairWay.REPAIR.code
  return [
    { type: 'group', name: `part ${line.id}` },
    {
      name: names.repaired,
      label: `${line.repairPartName ?? ''}是否发生维修`,
      renderLabel: <PartLabel line={line} />,
      type: 'selector',
      appearance: 'button',
      columns: 2,
      required: true,
      visible: isOnSite,
      options: [
        { label: '是', value: REPAIRED },
        { label: '否', value: 2 },
      ],
    },
    {
      ...photoField(names.afterFiles, '维修后照片'),
      ...ofRepaired,
      helpText: '请上传1-3张该部件维修后的照片',
    },
    ...(isNew
      ? [
          {
            ...photoField(names.compareFiles, '配件对比照片'),
            ...ofRepaired,
            helpText: '请上传1-3张配件对比照片',
          },
        ]
      : []),
    { ...costField(names.errCost, '维修费用'), ...ofRepaired },
    {
      ...photoField(names.voucherFiles, '费用凭证', 1),
      ...ofRepaired,
      // Stands after the spread to override the required of photoField: a cost of 0 needs no
      // voucher, a cost of 120 does.
      required: ({ values }: Given) => numberOf(values[names.errCost]) > 0,
    },
  ]
}

export const excavatorResultFields = ({ details }: ExcavatorRepairOrder): FormField[] => [
  { type: 'group', name: 'scene' },
  {
    name: 'sceneType',
    label: '故障是否现场修复',
    type: 'selector',
    appearance: 'button',
    columns: 2,
    required: true,
    options: Object.values(sceneType),
    valueKey: 'code',
  },
  ...listOf(details).flatMap(fieldsOfPart),
  { type: 'group', name: 'fees' },
  { name: 'additionFeeList', type: 'additionFee', visible: isOnSite },
  { type: 'group', name: 'remark' },
  note('resultRemark', '处理结果说明', '请填写处理结果说明'),
]

/** What was answered before, when a result is filled in again. */
export const excavatorResultStart = ({ solution, details, additionFeeList }: ExcavatorRepairOrder) => ({
  sceneType: solution?.sceneType,
  resultRemark: solution?.resultRemark,
  additionFeeList,
  ...Object.fromEntries(
    listOf(details).flatMap((line) => {
      // flatMap takes away one level only, so the pairs of the parts end up in one list for
      // fromEntries; a part with id 7 fills repaired_7, errCost_7 and so on.
      const names = namesOf(line)
      return [
        [names.repaired, line.repaired],
        [names.afterFiles, line.afterFiles],
        [names.compareFiles, line.compareFiles],
        [names.errCost, line.errCost],
        [names.voucherFiles, line.voucherFiles],
      ]
    }),
  ),
})

/**
 * Walks the order's parts and not the form's values, so a part is sent even if nothing was
 * answered for it: its cost becomes 0 and its files empty lists, while repaired stays undefined.
 */
export const sentExcavatorResult = ({ id, details }: ExcavatorRepairOrder, values: FormValues) => ({
  id,
  sceneType: values.sceneType,
  resultRemark: values.resultRemark,
  errDetails: listOf(details).map((line) => {
    const names = namesOf(line)
    return {
      id: line.id,
      repaired: values[names.repaired],
      errCost: values[names.errCost] || 0,
      afterFiles: values[names.afterFiles] ?? [],
      voucherFiles: values[names.voucherFiles] ?? [],
      compareFiles: values[names.compareFiles] ?? [],
    }
  }),
  additionFeeList: values.additionFeeList,
})
