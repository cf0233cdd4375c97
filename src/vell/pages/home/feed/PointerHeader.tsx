import { Button } from '@/kit/Button'
import { IconReminder } from '@/kit/icons/IconReminder'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { HomePointerCard } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { useStore } from '@/services/store'
import { UnreadBadge } from '../UnreadBadge'
import type { TabNavigation } from '../tabs/BottomTabs'
import { HomeCardItem } from './HomeCardItem'
import { ShopPicture } from './ShopPicture'

const SHOWN = 4

function Bell({ navigation }: { navigation: TabNavigation }) {
  const { unreadCountDesc } = useStore().state
  const open = () => {
    omega.onEvent('rizad_home_msgcenter_ck')
    navigation.navigate('/message/list')
  }
  return (
    <Button type="flat" aria-label="消息" onPress={open} style="width-44 height-44">
      <IconReminder width={24} height={24} style={{ color: '#FFFFFF' }} />
      <UnreadBadge>{unreadCountDesc}</UnreadBadge>
    </Button>
  )
}

type Props = { card: HomePointerCard; navigation: TabNavigation; hasBell: boolean }

/** The store's name and its first figures. */
export function PointerHeader({ card, navigation, hasBell }: Props) {
  const pointers = listOf(card.pointers).slice(0, SHOWN)
  return (
    <View style="pb-16">
      <View style="row items-center min-height-44 pl-16 pr-4">
        <ShopPicture />
        <Text role="heading" numberOfLines={1} style="flex-1 text-16 text-500 text-white ml-8 mr-12">
          {card.name || '-'}
        </Text>
        {hasBell ? <Bell navigation={navigation} /> : null}
      </View>
      {pointers.length ? (
        <View style="row ph-8 pt-8">
          {pointers.map((item, index) => (
            <HomeCardItem key={index} item={item} index={index} navigation={navigation} />
          ))}
        </View>
      ) : null}
    </View>
  )
}
