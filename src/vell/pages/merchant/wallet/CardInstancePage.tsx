import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { navigate } from '@/services/context'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { CardInstanceItem } from '../cards/CardInstanceItem'
import { openCardRules } from '../cards/openCardRules'
import { cardSections } from './cardSections'

const openShop = () => void navigate('/merchant/cardpack/buy')

const nothingHeld = (
  <Empty>
    <Text style="text-2 mb-16">线索用卡更划算</Text>
    <Button size="lg" type="secondary" onPress={openShop}>
      去购买
    </Button>
  </Empty>
)

/** The merchant's lead cards: those that are good, or those that are over. */
export function CardInstancePage({ status }: { status: 'PENDING' | 'EXPIRED' }) {
  const isOver = status === 'EXPIRED'
  const { data, phase, refresh } = useRequest(Apis.merchant.cardPack.cardList, {
    query: { page: 1, size: 100, instanceStatusSet: isOver ? [3, 4] : [1, 2] },
    refreshOnWindowFocus: true,
  })
  useFocus(() => Farm.plant({ key: 'vell_app_cardpack_page_sw', method: 'view', params: { status } }))

  const sections = cardSections(listOf(data?.records))
  if (!sections.length) {
    const empty = isOver ? <Empty>暂无失效卡</Empty> : nothingHeld
    return <EmptyStatus shape="cards" phase={phase} empty={empty} retry={refresh} />
  }
  return (
    <ScrollArea style="flex-1" contentContainerStyle="pb-12">
      {sections.map(({ title, cards, leadsToShop }) => (
        <View key={title ?? ''}>
          <View style="row items-center gap-12 ph-12 pt-12 min-height-44">
            {title ? (
              <Text style="flex-1 text-16 text-500">
                {title} <Text style="text-12 text-2">{cards.length}</Text>
              </Text>
            ) : (
              <Text style="flex-1 text-2">
                共<Text style="text-primary">{cards.length}</Text>张
              </Text>
            )}
            {leadsToShop ? (
              <>
                <Button type="flat" hitSlop={8} onPress={openCardRules}>
                  使用说明
                </Button>
                <Button size="sm" type="secondary" onPress={openShop}>
                  去购买
                </Button>
              </>
            ) : null}
          </View>
          {cards.map((card, index) => (
            <CardInstanceItem key={card.id ?? index} data={card} />
          ))}
        </View>
      ))}
    </ScrollArea>
  )
}
