import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { HomePointerCard } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { UnreadBell } from '../UnreadBell'
import type { TabNavigation } from '../tabs/BottomTabs'
import { figureSize, HomeCardItem } from './HomeCardItem'
import { ShopPicture } from './ShopPicture'

const SHOWN = 4

type Props = { card: HomePointerCard; navigation: TabNavigation; hasBell: boolean }

/** The store's name and its first figures. */
export function PointerHeader({ card, navigation, hasBell }: Props) {
  const pointers = listOf(card.pointers).slice(0, SHOWN)
  const openMessages = () => {
    omega.onEvent('rizad_home_msgcenter_ck')
    navigation.navigate('/message/list')
  }
  return (
    <View style="pb-16">
      <View style="row items-center min-height-44 pl-16 pr-4">
        <ShopPicture />
        <Text role="heading" numberOfLines={1} style="flex-1 text-16 text-500 text-white ml-8 mr-12">
          {card.name || '-'}
        </Text>
        {hasBell ? <UnreadBell onPress={openMessages} /> : null}
      </View>
      {pointers.length ? (
        <View style="row ph-8 pt-8">
          {pointers.map((item, index) => (
            <HomeCardItem
              key={index}
              item={item}
              index={index}
              navigation={navigation}
              size={figureSize(pointers)}
            />
          ))}
        </View>
      ) : null}
    </View>
  )
}
