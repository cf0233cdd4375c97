import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconQuestionCircle } from '@/kit/icons/IconQuestionCircle'
import { Modal } from '@/kit/overlays/Modal'
import { PressBox } from '@/kit/PressBox'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { SpuMapping, SpuModel } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Props = {
  data?: SpuMapping | null
  sellItemName?: string | null
  /** The member of a mapping that has the model's name. */
  childrenNameKey?: 'spuMappingName' | 'spuName'
  style?: StylePart
}

const ModelNames = ({ names, isAny }: { names: string[]; isAny: boolean }) => (
  <ScrollArea style="max-height-300">
    {isAny ? <Text style="text-14 text-2 pb-8">该设备下所有型号，如:</Text> : null}
    {names.map((name, index) => (
      <View key={index}>
        {index ? <Separator /> : null}
        <Text style="text-14 pv-8">{name}</Text>
      </View>
    ))}
  </ScrollArea>
)

/** Which models of a type the customer takes. */
export function SPUMapping({ data, sellItemName, childrenNameKey = 'spuMappingName', style }: Props) {
  const models = listOf(data?.mappings)
  const isAny = data?.selectSpuType === 1
  const nameOf = (model: SpuModel) => model[childrenNameKey] ?? ''
  const show = () =>
    Modal.alert({
      title: `已选${sellItemName ?? ''}`,
      children: <ModelNames names={models.map(nameOf)} isAny={isAny} />,
    })
  return (
    <PressBox
      hitSlop={14}
      style={css('row items-center gap-4', style)}
      onPress={models.length ? show : undefined}
    >
      <Text style="text-12 text-2">{isAny ? '不限型号' : `已指定${models.length}种型号`}</Text>
      {models.length ? <IconQuestionCircle width={16} height={16} style={css('text-3')} /> : null}
    </PressBox>
  )
}
