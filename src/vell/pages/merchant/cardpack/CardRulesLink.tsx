import { Button } from '@/kit/Button'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { openCardRules } from '../cards/openCardRules'

export const CardRulesLink = () => (
  <View style="row items-center justify-center pv-16">
    <Text style="text-12 text-2">购买即视为同意</Text>
    <Button type="flat" hitSlop={12} textStyle="text-12" onPress={openCardRules}>
      《卡购买使用规则》
    </Button>
  </View>
)
