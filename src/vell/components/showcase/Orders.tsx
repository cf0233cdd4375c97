/*
 * Shows the payment clauses for a selectable scheme above a list of orders, and a button bar for
 * the order that was pressed. The page holds the chosen id and the list, while the footer loads
 * the full order by that id and derives its buttons from it. List and detail listen to separate
 * events, so either can be renewed without the other.
 */
import { useState } from 'react'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { useOrderButtons } from '@/components/business/order/useOrderButtons'
import { SettlementTerms } from '@/components/business/order/SettlementTerms'
import { Card } from '@/kit/Card'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Choices } from '@/kit/showcase/Choices'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/**
 * The keys are passed on as settlementPaymentType, and the values are only labels.
 */
const schemes = {
  FULL_PREPAY: '全额预付',
  SEGMENT_PREPAY: '分段预付',
  TURN_UP_BEFORE_PAY: '到场前付款',
  PAY_IN_END: '用车完结',
  REPAY_ON_TIME: '按期付款',
}

/**
 * Holds the amounts and days for the schemes together, so switching a scheme replaces one field in
 * the merged data and leaves these numbers alone.
 */
const terms = {
  devices: [{ taxDayPrice: 100, taxMonthPrice: 2500, leasingDays: 10, num: 2 }],
  logisticFee: '300.1',
  signingDayPay: 1000,
  deviceEnterAfterPay: 1300,
  reconciliationDay: 3,
  payDays: 15,
  signSealAfterDayWithinPay: 80,
}

/** An excavator merchant's orders with their buttons, and the payment clauses. */
export function Orders() {
  // Without an id there is no footer. Once an order is pressed, another press can change the id
  // but nothing here clears it.
  const [orderId, setOrderId] = useState<Id | null>()
  const [settlementPaymentType, setScheme] = useState('FULL_PREPAY')
  // Asks for the first page of 12 only; there is no loading of further pages.
  const { data, renew } = useRequest(() => Apis.excavator.order.list({ page: 1, size: 12 }))
  useEvent('refresh:order-list', renew)
  return (
    <View style="flex-1">
      <ScrollArea style="flex-1">
        <Card>
          <View style="row wrap gap-8 mb-8">
            <Choices options={schemes} value={settlementPaymentType} onChange={setScheme} />
          </View>
          <SettlementTerms data={{ ...terms, settlementPaymentType }} forBusiness />
        </Card>
        {listOf(data?.records).map(({ id, projectName, statusDesc, tenantry }) => (
          <Card key={id} onPress={() => setOrderId(id)}>
            <Text style={id === orderId ? 'text-16 text-500 text-primary' : 'text-16 text-500'}>
              {projectName}
            </Text>
            <Text style="text-2">{`${statusDesc} · ${tenantry}`}</Text>
          </Card>
        ))}
      </ScrollArea>
      {orderId ? <OrderFooter key={orderId} orderId={orderId} /> : null}
    </View>
  )
}

/**
 * Mounted with the order id as its key, so choosing another order builds a new footer and no state
 * of the previous order lingers in its hooks.
 */
function OrderFooter({ orderId }: { orderId: Id }) {
  const { data, renew } = useRequest(Apis.excavator.order.detail, { query: { orderId } })
  useEvent('refresh:order-detail', renew)
  // The hook also runs before the detail has arrived, with data undefined. Sharing comes first in
  // the bar, ahead of whatever buttons the order yields.
  const { buttons, wechatShareHandler } = useOrderButtons({ data })
  return (
    <FooterButtonBar
      buttonList={[{ title: '分享', type: 'fourth', onPress: wechatShareHandler }, ...buttons]}
    />
  )
}
