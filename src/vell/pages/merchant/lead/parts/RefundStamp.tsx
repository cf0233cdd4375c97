import { css } from '@/kit/css'
import { IconLeadRefund } from '@/kit/icons/IconLeadRefund'
import { View } from '@/kit/View'

/** Lies over the top right corner of a card, whose edges cut it off. */
export const RefundStamp = () => (
  <View pointerEvents="none" style="absolute top-0 right-0 width-48 height-48 rounded-8 overflow-hidden">
    <IconLeadRefund width={48} height={48} style={css('absolute top--2 right-0')} />
  </View>
)
