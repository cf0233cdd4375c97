import { Chevron } from '@/kit/Chevron'
import type { StylePart } from '@/kit/css'
import { useFocus } from '@/kit/hooks/useFocus'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { useStore } from '@/services/store'
import { plant } from '../../cards/plant'
import { ShopSign } from './ShopSign'

/** The store's first picture, which a press shows whole. */
function StoreAvatar({ style }: { style?: StylePart }) {
  const [picture] = listOf(useStore().state.userExtra?.storePics)
  if (!picture?.url) return <ShopSign style={style} />
  return (
    <Image
      source={picture}
      zoomable
      resizeMode="cover"
      containerStyle="rounded-8 overflow-hidden"
      style={style}
    />
  )
}

/** Whose page this is, and the way to his shop as customers see it. */
export function HomeMerchantCard() {
  const { merchant, userExtra } = useStore().state
  const place = merchant?.addressModel
  useFocus(() => plant('new_home_merchant_header_sw', 'view'))
  const open = () => {
    plant('me_tab_merchant_header_ck', 'click-static')
    const id = encodeURIComponent(String(userExtra?.storeId ?? ''))
    return push('/single-webview', { uri: `/v2/pages/merchant/merchant-detail?id=${id}` })
  }
  return (
    <Touchable throttleTime={300} style="row items-center gap-12 ph-16 pt-16 pb-4" onPress={open}>
      <StoreAvatar style="width-56 height-56" />
      <View style="flex-1 gap-4">
        <Text role="heading" numberOfLines={2} style="text-18 text-600">
          {merchant?.storeName || '-'}
        </Text>
        <Text numberOfLines={2} style="text-12 text-2">
          {place?.addressTitle || place?.address}
        </Text>
      </View>
      <Chevron style="text-2" />
    </Touchable>
  )
}
