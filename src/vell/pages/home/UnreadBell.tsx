import { Button } from '@/kit/Button'
import { IconReminder } from '@/kit/icons/IconReminder'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { useStore } from '@/services/store'

/** A white bell with the number of unread messages. */
export function UnreadBell({ onPress }: { onPress: () => void }) {
  const { unreadCountDesc } = useStore().state
  return (
    <Button type="flat" aria-label={`消息 ${unreadCountDesc}`} onPress={onPress} style="width-44 height-44">
      <IconReminder width={24} height={24} style={{ color: '#FFFFFF' }} />
      {unreadCountDesc ? (
        <View style="absolute top-4 left-22 min-width-16 height-16 ph-4 rounded-8 bg-danger items-center justify-center">
          <Text allowFontScaling={false} style="text-10 line-height-14 text-500 text-white">
            {unreadCountDesc}
          </Text>
        </View>
      ) : null}
    </Button>
  )
}
