/*
 * Explains a step according to the type of its answer. All three parts get the same item and each
 * decides for itself whether to appear: "IOT_CHECK" brings the plain list of contents, a choice
 * brings its options and then a table of contents. For other types all three yield null, leaving
 * only the padding.
 */
import { Badge } from '@/kit/Badge'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'
import { isChoice } from './types'
import type { CheckStep } from './types'

type Props = { item?: CheckStep | null }

/** What is to be checked, and how. */
export const StepInfo = ({ item }: Props) => (
  <View style="pa-12 gap-16">
    <IOTInfo item={item} />
    <OnItemInfo item={item} />
    <OnContentInfo item={item} />
  </View>
)

/** What the machine itself reports. */
export function IOTInfo({ item }: Props) {
  // Past this line the item is known to exist, so its contents are read without another check.
  if (item?.checkAnswer?.answerType !== 'IOT_CHECK') return null
  return listOf(item.checkContents).map(({ contentName, checkRule }, index) => (
    <View key={index} style="gap-4">
      <Text style="text-16 text-500">{contentName}</Text>
      <Text style="text-2">{checkRule}</Text>
    </View>
  ))
}

export function OnItemInfo({ item }: Props) {
  // Explains what each option means, under the name of the checked item.
  if (!isChoice(item?.checkAnswer)) return null
  return (
    <View style="gap-8">
      <Text role="heading" style="text-16 text-500">
        {item?.checkItemName}
      </Text>
      {listOf(item?.checkAnswer?.choiceItems).map((choice, index) => (
        <View key={index} style="row items-start gap-8">
          <Badge type="hollow" size="sm" style="mt-2">
            {choice.item}
          </Badge>
          <Text style="flex-1">{choice.itemDesc}</Text>
        </View>
      ))}
    </View>
  )
}

export function OnContentInfo({ item }: Props) {
  const contents = listOf(item?.checkContents)
  // The table needs both a choice and at least one content; otherwise its heading would stand over
  // an empty frame.
  if (!isChoice(item?.checkAnswer) || !contents.length) return null
  // The first row has no top border, since the frame already draws that edge.
  return (
    <View style="gap-8">
      <Text role="heading" style="text-16 text-500">
        检查内容
      </Text>
      <View style="border-0.5 border-line-2">
        {contents.map(({ contentName, checkRule }, index) => (
          <View key={index} style={index ? 'row border-top-0.5 border-line-2' : 'row'}>
            <Text style="width-30% pa-8 text-12 text-500 border-right-0.5 border-line-2">{contentName}</Text>
            <Text style="flex-1 pa-8 text-12">{checkRule}</Text>
          </View>
        ))}
      </View>
    </View>
  )
}
