import { useRef, useState } from 'react'
import { BaseStep } from '@/components/business/inspection'
import type { CheckStep } from '@/components/business/inspection/types'
import { Button } from '@/kit/Button'
import type { SchemaFormHandle } from '@/kit/form/types'
import { View } from '@/kit/View'

const contents = [
  { contentName: '液压油管', checkRule: '无渗漏\n无老化开裂' },
  { contentName: '行走履带', checkRule: '张紧度正常，履带板无缺失' },
]
const choiceItems = [
  { item: '正常', itemDesc: '全部检查内容符合要求', itemValue: 'NORMAL' },
  { item: '异常', itemDesc: '任意一项不符合要求，请拍照并说明', itemValue: 'ABNORMAL' },
]
const choice = {
  answerType: 'SINGLE_CHOICE',
  choiceItems,
  uploadPic: true,
  maxUploadPicCount: 3,
  hasText: true,
}

const steps: CheckStep[] = [
  { checkItemName: '液压与行走系统', checkContents: contents, checkAnswer: choice },
  { answerScope: 'ON_CONTENT', checkContents: contents, checkAnswer: { ...choice, uploadPic: false } },
  {
    checkContents: [{ contentName: '发动机工作小时', checkRule: '读取仪表盘上的累计小时数' }],
    checkAnswer: { answerType: 'IOT_CHECK', inputType: 'NUMBER', minValue: 0, maxValue: 99999 },
  },
]

/** The steps of a machine's inspection, one of each kind. */
export function Inspections() {
  const form = useRef<SchemaFormHandle>(null)
  const [index, setIndex] = useState(0)
  const next = async () => {
    const isAnswered = await form.current?.validateFields().then(
      () => true,
      () => false,
    )
    if (isAnswered) setIndex((index + 1) % steps.length)
  }
  return (
    <View style="flex-1">
      <BaseStep key={index} ref={form} item={steps[index]!} />
      <Button size="xl" style="ma-12" onPress={next}>
        下一步
      </Button>
    </View>
  )
}
