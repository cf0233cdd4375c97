import { Chevron } from '@/kit/Chevron'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FoundDevice } from '@/services/apis/types'

type Props = { device: FoundDevice; searchKey: string; onPress: () => void }

export function DeviceItem({ device, searchKey, onPress }: Props) {
  const { selfNo, factoryNo, name, merchantAbbreviation, skuUrl } = device
  return (
    <Touchable onPress={onPress} style="row items-center pv-12">
      <Image source={skuUrl} style="width-80 height-80 rounded-4" />
      <View style="flex-1 ml-12">
        <Text style="text-16 text-500 mb-4" highlightedTexts={[searchKey]}>
          {selfNo}
        </Text>
        {factoryNo ? (
          <Text style="text-12 text-2" highlightedTexts={[searchKey]}>{`出厂编号：${factoryNo}`}</Text>
        ) : null}
        <Text style="text-12 text-2">{`设备名称：${name ?? ''}`}</Text>
        {merchantAbbreviation ? (
          <Text style="text-12 text-2">{`所属商户：${merchantAbbreviation}`}</Text>
        ) : null}
      </View>
      <Chevron style="ml-8" />
    </Touchable>
  )
}
