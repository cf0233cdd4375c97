import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

/** How many messages are unread, over the upper right of a bell. */
export function UnreadBadge({ children }: { children?: string }) {
  if (!children) return null
  return (
    <View style="absolute top-4 left-22 min-width-16 height-16 ph-4 rounded-8 bg-danger items-center justify-center">
      <Text allowFontScaling={false} style="text-10 line-height-14 text-500 text-white">
        {children}
      </Text>
    </View>
  )
}
