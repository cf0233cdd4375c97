import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

export const NoPlaces = ({ advice }: { advice: string }) => (
  <View style="pv-24 items-center gap-4">
    <Text style="text-12 text-3">—— 暂无其他地址推荐 ——</Text>
    <Text style="text-12 text-3">{advice}</Text>
  </View>
)
