import { css } from '@/kit/css'
import { IconCheck } from '@/kit/icons/IconCheck'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { AddressRecord } from '@/services/apis/types'

type Props = { place: AddressRecord; keyword?: string; isChosen?: boolean; onPress: () => void }

export function PlaceRow({ place, keyword = '', isChosen, onPress }: Props) {
  const details = place.address || place.fullAddress
  return (
    <Touchable
      aria-selected={isChosen}
      style="row items-center ph-12 pv-12 min-height-64 bg-white"
      onPress={onPress}
    >
      <View style="flex-1">
        <Text numberOfLines={1} highlightedTexts={[keyword]} style="text-16 text-500 text-1">
          {place.addressTitle || '地址'}
        </Text>
        {details ? (
          <Text numberOfLines={1} style="text-12 text-3 mt-4">
            {details}
          </Text>
        ) : null}
      </View>
      {isChosen ? <IconCheck width={20} height={20} style={css('text-primary ml-12')} /> : null}
    </Touchable>
  )
}
