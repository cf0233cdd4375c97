import { Skeleton } from '@/kit/Skeleton'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { HomePointer, HomePointerCard } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { UnreadBell } from '../UnreadBell'
import type { TabNavigation } from '../tabs/BottomTabs'
import { figureSize, HomeCardItem } from './HomeCardItem'
import { ShopPicture } from './ShopPicture'

const SHOWN = 4
const unknown: HomePointer[] = [{}, {}, {}]

type Props = {
  /** Nothing until it is known. */
  card?: HomePointerCard
  navigation: TabNavigation
  hasBell: boolean
}

/** The store's name and its first figures. */
export function PointerHeader({ card, navigation, hasBell }: Props) {
  const pointers = card ? listOf(card.pointers).slice(0, SHOWN) : unknown
  const openMessages = () => {
    omega.onEvent('rizad_home_msgcenter_ck')
    navigation.navigate('/message/list')
  }
  return (
    <View style="pb-4">
      <View style="row items-center min-height-44 pl-12 pr-4">
        <ShopPicture />
        <View style="flex-1 ml-8 mr-12">
          {card ? (
            <Text role="heading" numberOfLines={1} style="text-16 text-500 text-white">
              {card.name || '-'}
            </Text>
          ) : (
            <Skeleton style="width-50% bg-white opacity-0.2" />
          )}
        </View>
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
              isWaiting={!card}
            />
          ))}
        </View>
      ) : null}
    </View>
  )
}
