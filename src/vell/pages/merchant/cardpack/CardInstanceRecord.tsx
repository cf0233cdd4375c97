import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { CardUseRecord, HeldId } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'

const plant = (key: string) => Farm.plant({ key, method: 'view' })

type Query = { cardInstanceIds: HeldId[] }

async function load({ page, query, setData, setHasMore }: PageRequest<CardUseRecord, Query>) {
  const reply = await Apis.merchant.cardPack.instanceRecord({ page, size: 10, ...query })
  setData(reply?.records)
  setHasMore(reply?.last === false)
  if (page === 1 && numberOf(reply?.totalElements) > 0) plant('vell_app_coupon_list_card_sw')
}

function UseRow({ useType, useTime, discountAmount }: CardUseRecord) {
  const isRefund = useType === 'REFUND'
  return (
    <View style="row items-center gap-12 bg-white pa-12">
      <View style="flex-1 gap-4">
        <Text style="text-16">{isRefund ? '线索退款' : '线索抵扣'}</Text>
        <Text style="text-12 text-2">{useTime || '-'}</Text>
      </View>
      <Text style="text-500">
        {isRefund ? '+' : '-'}
        <Text style="text-18 text-600 text-din">{discountAmount ?? '-'}</Text>元
      </Text>
    </View>
  )
}

/** On which leads a card has been used, and what came back. */
export default function CardInstanceRecord({ route }: ScreenProps<'/merchant/cardpack/instance-record'>) {
  const { cardInstanceId } = route.params ?? {}
  useFocus(() => plant('vell_app_card_instance_record_sw'))
  return (
    <Page>
      <Header />
      <List
        style="flex-1"
        contentContainerStyle="pt-12"
        query={{ cardInstanceIds: [cardInstanceId] }}
        onRequest={load}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={<Empty>暂无记录</Empty>}
        renderItem={({ item }) => <UseRow {...item} />}
      />
    </Page>
  )
}
