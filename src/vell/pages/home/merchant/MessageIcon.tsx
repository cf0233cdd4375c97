import { useNavigation } from '@react-navigation/native'
import { Farm } from '@/services/farm'
import type { ScreenNavigation } from '@/services/routes'
import { store } from '@/services/store'
import { UnreadBell } from '../UnreadBell'

/** The way to all messages. */
export function MessageIcon() {
  const navigation = useNavigation<ScreenNavigation>()
  const open = () => {
    const { unreadCount } = store.state
    const key = 'vell_app_new_home_message_entrance_ck'
    Farm.plant({ key, method: 'click-static', params: { unreadCount } })
    navigation.navigate('/message/newlist')
  }
  return <UnreadBell onPress={open} />
}
