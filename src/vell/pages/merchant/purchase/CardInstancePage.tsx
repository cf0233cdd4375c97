import { useEffect, useEffectEvent, useState } from 'react'
import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { CardInstance, HeldId } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { CardInstanceItem } from '../cards/CardInstanceItem'
import { ChoicePage } from './ChoicePage'
import type { ChoiceTab } from './ChoicePage'

type Props = {
  leadsInfoId: HeldId
  leadsRelationId: HeldId
  value?: CardInstance | null
  onSelect: (card?: CardInstance | null) => void
  switchCoupon: () => void
}

const plant = (point: string, params: object, method = 'click-static') =>
  Farm.plant({ key: `vell_app_lead_detail_payment_card_instance_${point}`, method, params })

/** Chooses one of the merchant's cards for a lead, or none. */
export function CardInstancePage({ leadsInfoId, leadsRelationId, value, onSelect, switchCoupon }: Props) {
  const [chosen, setChosen] = useState(value)
  const query = { leadsInfoId, leadsRelationId }
  const { data, phase, refresh } = useRequest(Apis.merchant.cardPack.leadsAvailableList, {
    query,
    isQuiet: true,
  })
  const cards: Record<ChoiceTab, CardInstance[]> = {
    available: listOf(data?.availableCardInstanceDiscountPrices),
    unavailable: listOf(data?.unAvailableCardInstanceDiscountPrices),
  }

  const reportLists = useEffectEvent(() => {
    Object.entries(cards).forEach(([tab, { length: size }]) =>
      plant(`${tab}_list_sw`, { leadsInfoId, size }, 'view'),
    )
  })
  useEffect(() => {
    if (data) reportLists()
  }, [data])

  const toggle = (card: CardInstance) => {
    const isChosen = isSameId(card.id, chosen?.id)
    plant(isChosen ? 'cancel' : 'select', { leadsInfoId, cardInstanceId: card.id })
    setChosen(isChosen ? undefined : card)
  }
  const confirm = () => {
    onSelect(chosen)
    plant('confirm_ck', { leadsInfoId, cardInstanceId: chosen?.id })
    switchCoupon()
  }

  const renderTab = (tab: ChoiceTab) => {
    if (!cards[tab].length) return <EmptyStatus shape="cards" phase={phase} retry={refresh} />
    return (
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {cards[tab].map((card, index) => {
          const checked = isSameId(card.id, chosen?.id)
          return (
            <CardInstanceItem
              key={card.id ?? index}
              data={card}
              selectable={tab === 'available'}
              disabled={tab === 'unavailable'}
              checked={checked}
              style={checked ? 'border-0.5 border-primary bg-brand-5' : 'border-0.5 border-line-2'}
              onSelect={toggle}
            />
          )
        })}
      </ScrollArea>
    )
  }
  return (
    <ChoicePage
      tabs={{ available: ['可用', data?.availableCount], unavailable: ['不可用', data?.unAvailableCount] }}
      renderTab={renderTab}
      onConfirm={confirm}
      onBack={switchCoupon}
    />
  )
}
