import { IconMerchant } from '@/kit/icons/IconMerchant'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { View } from '@/kit/View'

/** Stands for a store without a picture. */
export const ShopSign = ({ style }: { style?: StylePart }) => (
  <View style={css('rounded-8 bg-brand-5 items-center justify-center', style)}>
    <IconMerchant width={28} height={28} style={css('text-primary')} />
  </View>
)
