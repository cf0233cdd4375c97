import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { CardPackage } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { CardPackageRule } from '../cards/CardPackageRule'
import { CardPackItem } from '../cards/CardPackItem'

/** What a pack holds and for which leads it is good. */
export function CardPackDetail({ data }: { data: CardPackage }) {
  const {
    data: detail,
    phase,
    refresh,
  } = useRequest(Apis.merchant.cardPack.buyableDetail, {
    query: { id: data.id },
    isLoading: true,
  })
  const [card] = listOf(detail?.cardInfos)
  return (
    <View style="pb-16">
      <CardPackItem data={data} style="border-0.5 border-line-2" />
      <View style="ph-24 pt-16">
        {detail ? <CardPackageRule cardInfo={card} showExpireDay /> : null}
        {phase === 'failed' ? <EmptyStatus phase={phase} retry={refresh} /> : null}
      </View>
    </View>
  )
}
