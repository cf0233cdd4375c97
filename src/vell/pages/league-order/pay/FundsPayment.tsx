import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useSentOnce } from '@/components/business/screen/useSentOnce'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { openConfirm } from '@/kit/overlays/dialogs'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { AvailablePayment, HeldId, Id } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { isLostCall, isRefused } from '@/services/request/failure'
import type { ScreenProps } from '@/services/routes'
import { codePage } from './collecting'

type Payment = { orderId: HeldId; orderPaymentList: AvailablePayment[] }

/** What the customer has paid before was taken for an order: nobody offers it any more. */
async function isUsed({ orderId, orderPaymentList: [paid] }: Payment) {
  const offered = (await Apis.leagueOrder.availablePaymentList({ orderId }))?.orderAvailablePaymentList
  return (
    Boolean(offered) && !listOf(offered).some((fund) => isSameId(fund.billPayFlowId, paid?.billPayFlowId))
  )
}

const wordsOf = ({ payDate, payWayDesc, payAmount }: AvailablePayment) =>
  `${payDate ?? ''} ${payWayDesc ?? ''} ${money.print(payAmount)}元`

/** Pays an order with money that the customer has paid before. */
export default function FundsPayment({
  navigation,
  route,
}: ScreenProps<'/league-order/detail/funds-payment'>) {
  const { orderId, amount2Received } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.leagueOrder.availablePaymentList, {
    query: { orderId },
    refreshOnWindowFocus: true,
  })
  const [chosenId, setChosenId] = useState<Id | null>()
  const funds = listOf(data?.orderAvailablePaymentList)
  const offered = (id: Id | null | undefined) =>
    funds.find(({ billPayFlowId }) => isSameId(billPayFlowId, id))
  // What the last reply no longer offers cannot be paid with.
  const chosen = offered(chosenId)

  const collect = codePage(orderId, amount2Received)
  const isEmpty = Boolean(data?.orderAvailablePaymentList) && !funds.length
  /** The payment whose answer got lost: it went through when a later reply no longer offers the money. */
  const unsure = useRef<AvailablePayment>(undefined)
  const isLate = useRef(false)
  const succeed = (payAmount: AvailablePayment['payAmount']) =>
    navigation.replace('/league-order/detail/funds-payment-success', { orderId, payAmount })
  const leave = useEffectEvent(() => {
    if (unsure.current && !offered(unsure.current.billPayFlowId)) succeed(unsure.current.payAmount)
    // A colleague has put the money on the order: the sum that was to be collected is no longer true.
    else if (isEmpty && isLate.current) navigation.goBack()
    else if (isEmpty) navigation.replace('/webview', collect)
  })
  useEffect(() => {
    if (data) leave()
  }, [data])

  const payOnce = useSentOnce((payment: Payment) => Apis.leagueOrder.payUseFunds(payment), isUsed)
  const { submit: pay } = useSubmit(
    async (fund: AvailablePayment) => {
      const { billPayFlowId, payAmount } = fund
      const payment = { orderId, orderPaymentList: [{ billPayFlowId, payAmount }] }
      await payOnce(payment).catch((error: unknown) => {
        if (isLostCall(error)) unsure.current = fund
        isLate.current = isRefused(error)
        void refresh()
        throw error
      })
      return payAmount
    },
    {
      async validate() {
        const isSure = await openConfirm({
          title: '使用可用资金支付后不可撤回，确认要使用吗？',
          confirmText: '确认支付',
          cancelText: '取消',
        })
        if (!isSure) throw new Error()
      },
      onDone: succeed,
    },
  )

  return (
    <Page>
      <Header title="订单收款" />
      <Banner type="warning">承租方账户存有余额，可用于本单</Banner>
      {data !== undefined && !isEmpty ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <Card style="gap-12">
            <View style="row items-center justify-between">
              <Text style="text-16">本单预估费用</Text>
              <Figure
                value={data?.estimatedOrderAmount ?? 0}
                format={money.print}
                unit="元"
                style="text-20 text-600"
              />
            </View>
            <Separator />
            <View style="gap-4">
              <Text style="text-16">本单使用资金</Text>
              <Text style="text-12 text-2">请选择可用资金用于本单预付</Text>
            </View>
            <View role="radiogroup" aria-label="本单使用资金" style="gap-12">
              {funds.map((flow, index) => {
                const isChosen = flow === chosen
                return (
                  <Touchable
                    key={flow.billPayFlowId ?? index}
                    role="radio"
                    aria-checked={isChosen}
                    style={css(
                      'border-1 rounded-8 ph-12 min-height-48 justify-center',
                      isChosen ? 'border-primary bg-brand-5' : 'border-border',
                    )}
                    onPress={() => setChosenId(flow.billPayFlowId)}
                  >
                    <Text style={css('text-14', isChosen ? 'text-primary' : 'text-1')}>{wordsOf(flow)}</Text>
                  </Touchable>
                )
              })}
            </View>
          </Card>
          <View style="row items-center justify-center mt-24">
            <Text style="text-14 text-2">不使用可用资金？</Text>
            <Button type="flat" hitSlop={12} onPress={() => navigation.navigate('/webview', collect)}>
              生成收款码
            </Button>
          </View>
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={isEmpty ? 'loading' : phase} retry={refresh} />
      )}
      <Footer>
        {chosen ? (
          <View style="row items-center">
            <Text style="text-14">本单使用资金：</Text>
            <Text style="text-24 text-600 text-din text-danger">{money.print(chosen.payAmount)}</Text>
            <Text style="text-14 ml-4">元</Text>
          </View>
        ) : null}
        <Button size="xxl" disabled={!chosen} onPress={() => chosen && pay(chosen)}>
          使用可用资金支付
        </Button>
      </Footer>
    </Page>
  )
}
