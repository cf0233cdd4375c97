import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { useLargeTexts } from '@/kit/TextSize'
import { View } from '@/kit/View'
import type { IconComponent } from '@/services/overlays'

/** A line of small text behind its sign: a time, a place. */
export const IconLine = ({ Icon, text }: { Icon: IconComponent; text?: string | null }) => (
  <View style="row items-center">
    <Icon width={14} height={14} style={css('text-3 mr-4')} />
    <Text numberOfLines={useLargeTexts() ? 2 : 1} style="flex-1 text-12 text-2">
      {text || '-'}
    </Text>
  </View>
)
