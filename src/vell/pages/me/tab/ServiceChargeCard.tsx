import { Button } from '@/kit/Button'
import { Figure } from '@/kit/Figure'
import type { Phase } from '@/kit/ListStatus'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { Id, ServiceCharge } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { MoreRow } from './MoreRow'
import { TitledCard } from './TitledCard'

const page = '/league/service-charge/tenant'

const serviceChargeHandler = (id?: Id | null) =>
  id
    ? navigate('/webview', { uri: `${page}/${id}`, title: '服务费账单详情' })
    : navigate('/webview', { uri: page, title: '服务费账单' })

/** The bill that waits for the merchant's confirmation, or the way to all of them. */
type Props = { bill?: ServiceCharge | null; phase: Phase }

export function ServiceChargeCard({ bill, phase }: Props) {
  if (!bill) {
    return (
      <TitledCard title="服务费账单">
        <MoreRow isWaiting={bill === undefined && phase === 'loading'} onPress={() => serviceChargeHandler()}>
          查看全部账单
        </MoreRow>
      </TitledCard>
    )
  }
  const openBill = () => serviceChargeHandler(bill.id)
  return (
    <TitledCard title="服务费账单" more="查看全部" onMore={() => serviceChargeHandler()}>
      <Tile onPress={openBill} style="row items-center gap-12 pv-6 min-height-66">
        <View style="flex-1">
          <Text numberOfLines={1} style="text-14 text-2">
            {bill.name || '-'}
          </Text>
          <Figure
            numberOfLines={1}
            value={bill.serviceChargeAmount}
            unit="元"
            style="text-22 text-600 text-danger"
          />
        </View>
        <Button size="md" onPress={openBill}>
          去查看
        </Button>
      </Tile>
    </TitledCard>
  )
}
