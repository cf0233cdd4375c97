import { optionText } from '@/components/business/repair/partLines'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { FieldDescriptor, FormValues } from '@/kit/form/types'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { RepairPartLine, RepairWorkOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { remarkField } from '../ahead/remarkField'

/** Whether the machine can be repaired on site, and the way of repair that follows. */
const scenes = [
  { label: '可现场修复', value: 'YES', planType: 'DELIVERER_SCENE_REPAIR' },
  { label: '无法现场修复', value: 'NO', planType: 'BACK_WAREHOUSE_REPAIR' },
]

export const planTypeFor = (sceneType: unknown) => scenes.find(({ value }) => value === sceneType)?.planType

const isOnSite = ({ planType }: FormValues) => planType !== 'BACK_WAREHOUSE_REPAIR'

export const isRemarkNeeded = (sceneType: unknown) => sceneType === 'NO'

const afterOf = ({ bomId }: RepairPartLine) => `${bomId}_afterFiles`
const compareOf = ({ bomId }: RepairPartLine) => `${bomId}_compareFiles`

/** A new part is photographed beside the old one. */
const isCompared = ({ repairWay }: RepairPartLine) => repairWay === 'CHANGE' || repairWay === 'ADD'

const PartLabel = ({ line }: { line: RepairPartLine }) => (
  <View style="flex-1 gap-8">
    <View style="row items-center gap-8">
      <Text numberOfLines={1} style={css('text-500', { flexShrink: 1 })}>
        {line.repairPartName || '-'}
      </Text>
      <Text style="text-danger">{`x${line.num || 1}`}</Text>
      <Badge size="sm" color="purple">
        {optionText(line.repairWayDesc)}
      </Badge>
    </View>
    <Text>维修后照片</Text>
  </View>
)

const CompareLabel = ({ showExample }: { showExample: () => void }) => (
  <View style="row items-center gap-8">
    <Text>配件对比照片</Text>
    <Button type="flat" hitSlop={10} onPress={showExample}>
      拍照示例
    </Button>
  </View>
)

const photos = {
  type: 'uploaderImage',
  watermarked: true,
  maxFiles: 3,
  required: true,
  visible: isOnSite,
} as const

export const resultFields = (
  { details }: RepairWorkOrder,
  sceneType: unknown,
  showExample: () => void,
): FieldDescriptor[] => [
  { type: 'group', name: 'scene' },
  {
    name: 'sceneType',
    label: '故障是否现场修复',
    type: 'selector',
    appearance: 'button',
    columns: 2,
    required: true,
    options: scenes,
  },
  ...listOf(details).flatMap((line): FieldDescriptor[] => [
    { type: 'group', name: `part ${line.bomId}` },
    {
      ...photos,
      name: afterOf(line),
      label: `${line.repairPartName ?? ''}维修后照片`,
      renderLabel: <PartLabel line={line} />,
      helpText: '请上传1-3张该部件维修后的照片',
    },
    ...(isCompared(line)
      ? [
          {
            ...photos,
            name: compareOf(line),
            label: `${line.repairPartName ?? ''}配件对比照片`,
            renderLabel: <CompareLabel showExample={showExample} />,
          },
        ]
      : []),
  ]),
  { type: 'group', name: 'remark' },
  {
    ...remarkField('resultRemark', '处理结果说明', '请填写处理结果说明'),
    required: isRemarkNeeded(sceneType),
  },
]

const newResult = { sceneType: 'YES', planType: 'DELIVERER_SCENE_REPAIR' }

/** What the form starts with: nothing yet, or the result that was sent back. */
export function resultStart({ details, solution }: RepairWorkOrder, isAgain: boolean): FormValues {
  if (!isAgain || !solution?.sceneType) return newResult
  const { sceneType, resultRemark } = solution
  const planType = solution.planType || planTypeFor(sceneType)
  return Object.fromEntries([
    ...Object.entries({ sceneType, planType, resultRemark }),
    ...listOf(details).flatMap((line) => [
      [afterOf(line), line.afterFiles],
      ...(isCompared(line) ? [[compareOf(line), line.compareFiles]] : []),
    ]),
  ]) as FormValues
}

export const sentResult = ({ id, details }: RepairWorkOrder, values: FormValues) => ({
  id,
  errDetails: !isOnSite(values)
    ? null
    : details?.length
      ? listOf(details).map((line) => ({
          id: line.id,
          afterFiles: values[afterOf(line)],
          compareFiles: isCompared(line) ? values[compareOf(line)] : undefined,
        }))
      : undefined,
  planType: values.planType,
  sceneType: values.sceneType,
  resultRemark: values.resultRemark,
})
