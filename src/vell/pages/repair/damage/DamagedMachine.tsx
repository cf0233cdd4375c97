import { Joined } from '@/components/business/repair/PartTexts'
import { Card } from '@/kit/Card'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { DamageOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** The machine that a customer has handed back. */
export function DamagedMachine({ machine }: { machine: DamageOrder['deviceInstanceInfo'] }) {
  const { images, selfNo, qrcodeNo, factoryNo, categoryName, brandName, machineType } = machine ?? {}
  const [picture] = listOf(images)
  const model = [brandName, machineType].filter(Boolean).join('  ')
  return (
    <Card style="row gap-12">
      {picture ? (
        <Image
          source={picture}
          resizeMode="cover"
          containerStyle="rounded-4 overflow-hidden"
          style="width-48 height-48"
        />
      ) : null}
      <View style="flex-1 gap-4">
        <Text style="text-500">{selfNo || '-'}</Text>
        <Joined texts={categoryName || model ? [categoryName, model] : ['-']} />
        {selfNo === qrcodeNo ? null : <Text style="text-12 text-2">{`二维码：${qrcodeNo || '-'}`}</Text>}
        <Text style="text-12 text-2">{`出厂编号：${factoryNo || '-'}`}</Text>
      </View>
    </Card>
  )
}
