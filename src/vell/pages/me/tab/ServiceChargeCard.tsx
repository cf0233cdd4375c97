import { Button } from '@/kit/Button'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Id, ServiceCharge } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { figure } from './figure'
import { MoreRow } from './MoreRow'
import { TitledCard } from './TitledCard'

const page = '/league/service-charge/tenant'

const serviceChargeHandler = (id?: Id | null) =>
  id
    ? navigate('/webview', { uri: `${page}/${id}`, title: '服务费账单详情' })
    : navigate('/webview', { uri: page, title: '服务费账单' })

/** The bill that waits for the merchant's confirmation, or the way to all of them. */
export function ServiceChargeCard({ bill }: { bill?: ServiceCharge | null }) {
  if (!bill) {
    return (
      <TitledCard title="服务费账单">
        <MoreRow onPress={() => serviceChargeHandler()}>查看全部账单</MoreRow>
      </TitledCard>
    )
  }
  const openBill = () => serviceChargeHandler(bill.id)
  return (
    <TitledCard title="服务费账单" more="查看全部" onMore={() => serviceChargeHandler()}>
      <Touchable
        throttleTime={300}
        onPress={openBill}
        style="row items-center gap-12 bg-fill-1 rounded-8 ph-12 pv-10"
      >
        <View style="flex-1">
          <Text numberOfLines={1} style="text-14 text-2">
            {figure(bill.name)}
          </Text>
          <Text numberOfLines={1} style="text-14 text-danger">
            <Text style="text-22 text-600 text-din">{figure(bill.serviceChargeAmount)}</Text> 元
          </Text>
        </View>
        <Button size="md" onPress={openBill}>
          去查看
        </Button>
      </Touchable>
    </TitledCard>
  )
}
