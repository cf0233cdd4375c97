/*
 * Draws the two steps of settling in as a timeline, with a ring beside each, under a heading in
 * which the figure and the closing words are highlighted.
 */
import { Card } from '@/kit/Card'
import { Text } from '@/kit/Text'
import { Timeline } from '@/kit/Timeline'
import { View } from '@/kit/View'

const steps = ['填写商户入驻信息', '平台极速审核，完成入驻']

export const Steps = () => (
  <Card>
    <Text role="heading" style="text-1 text-18 text-500 mb-16" highlightedTexts={['1', '免费入驻']}>
      1步操作，即刻免费入驻
    </Text>
    <Timeline
      data={steps}
      gap={16}
      renderIcon={() => (
        <View style="width-12 height-12 mv-4 rounded-12 border-2 border-primary border-solid" />
      )}
      lineStyle="ml-6"
      renderContent={({ item }) => <Text style="text-2 text-14">{item}</Text>}
    />
  </Card>
)
