import { Money } from '@/components/business/costs/Money'
import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { RecordButton } from '@/kit/RecordButton'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { RepairWorkOrder } from '@/services/apis/types'
import { AUTH } from '@/services/constants/authority'
import { push } from '@/services/context'
import { objectToQuery } from '@/services/objectToQuery'
import { openDamageForm } from './openDamageForm'
import { shownCards } from './orderState'

type Props = { detailData: RepairWorkOrder }

function DamageOrder({ detailData: { solution, deviceInstanceInfo } }: Props) {
  const { id, amount, statusDesc } = solution?.damageInfo ?? {}
  const { customerSellItemName, selfNo } = deviceInstanceInfo ?? {}
  const open = () =>
    push('/single-webview', { uri: `/v2/pages/repair/identify-damage-detail-lift?${objectToQuery({ id })}` })
  return (
    <Tile style="row items-center gap-8" onPress={open}>
      <View style="flex-1 gap-4">
        {selfNo ? (
          <Text style="text-12 text-3">{[customerSellItemName, selfNo].filter(Boolean).join(' ')}</Text>
        ) : null}
        <Money amount={String(amount ?? 0)} style="text-20 text-500 text-danger" />
        <Text style="text-12 text-2">定损金额</Text>
      </View>
      <Text style="text-warning">{statusDesc}</Text>
      <Chevron />
    </Tile>
  )
}

function NoDamageOrder({ detailData }: Props) {
  const { checkAuthority } = useAuth()
  if (!checkAuthority(AUTH.repair.createDamage.value)) {
    return (
      <Tile style="items-center">
        <Text style="text-2">暂无定损单</Text>
      </Tile>
    )
  }
  return (
    <Tile style="row items-center justify-center">
      <Text style="text-2">暂无定损单，</Text>
      <RecordButton type="flat" hitSlop={20} onPress={() => openDamageForm(detailData)}>
        前往创建
      </RecordButton>
    </Tile>
  )
}

/** What the customer is charged for the damage, or the way to do so. */
export function CardRepairTicket(props: Props) {
  const { detailData } = props
  if (!shownCards(detailData).damage) return null
  const Content = detailData.solution?.damageInfo?.id ? DamageOrder : NoDamageOrder
  return (
    <Card style="gap-12">
      <Title>定损单</Title>
      <Content {...props} />
    </Card>
  )
}
