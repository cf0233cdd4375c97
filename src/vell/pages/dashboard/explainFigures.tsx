import { Modal } from '@/kit/overlays/packageModal'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const meanings = [
  ['总数', '所筛选设备的spu数'],
  ['待租数', '所选设备当前在库的可出租的设备量，即状态为“闲置中”的设备数'],
  ['出动率', '所选设备已出租数/总数，已出租数=“总数-待租数”'],
]

export const explainFigures = () =>
  Modal.alert({
    title: '设备数据说明',
    confirmText: '我知道了',
    persistent: false,
    text: (
      <View style="gap-12">
        {meanings.map(([name, meaning]) => (
          <View key={name} style="gap-4">
            <Text style="text-14 text-500">{name}</Text>
            <Text style="text-14 text-2">{meaning}</Text>
          </View>
        ))}
      </View>
    ),
  })
