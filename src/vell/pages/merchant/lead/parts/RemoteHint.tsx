import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

/** Why the customer is offered to merchants who are far away. */
export const RemoteHint = ({ style }: { style?: StylePart }) => (
  <View style={css('row items-center gap-4', style)}>
    <IconInfoCircle width={14} height={14} style={css('text-warning')} />
    <Text style="flex-1 text-12 text-warning">客户附近商家数少，远距离可协商合理运费</Text>
  </View>
)
