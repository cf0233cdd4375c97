import { useNavigation } from '@react-navigation/native'
import { Button } from '@/kit/Button'
import { IconReminder } from '@/kit/icons/IconReminder'
import { Farm } from '@/services/farm'
import type { ScreenNavigation } from '@/services/routes'
import { useStore } from '@/services/store'
import { UnreadBadge } from '../UnreadBadge'

/** The way to all messages, with the number of unread ones. */
export function MessageIcon() {
  const { unreadCount, unreadCountDesc } = useStore().state
  const navigation = useNavigation<ScreenNavigation>()
  const open = () => {
    const key = 'vell_app_new_home_message_entrance_ck'
    Farm.plant({ key, method: 'click-static', params: { unreadCount } })
    navigation.navigate('/message/newlist')
  }
  return (
    <Button type="flat" aria-label="消息" onPress={open} style="width-44 height-44">
      <IconReminder width={24} height={24} style={{ color: '#FFFFFF' }} />
      <UnreadBadge>{unreadCountDesc}</UnreadBadge>
    </Button>
  )
}
