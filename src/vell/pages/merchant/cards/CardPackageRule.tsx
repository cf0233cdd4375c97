import { PowerfulText } from '@/kit/PowerfulText'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CardInfo } from '@/services/apis/types'
import { cardRules } from './cardRules'

type Props = { cardInfo?: CardInfo | null; showExpireDay?: boolean }

export const CardPackageRule = ({ cardInfo, showExpireDay }: Props) => (
  <View style="gap-12">
    {cardRules(cardInfo, showExpireDay).map(({ label, desc }) => (
      <View key={label} style="gap-4">
        <PowerfulText>{label}</PowerfulText>
        {desc ? <Text style="text-12 text-2">{desc}</Text> : null}
      </View>
    ))}
  </View>
)
