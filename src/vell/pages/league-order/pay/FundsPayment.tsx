import { useEffect, useEffectEvent, useState } from 'react'
import { Banner } from '@/kit/Banner'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { openConfirm } from '@/kit/overlays/dialogs'
import { Page } from '@/kit/Page'
import { RecordButton } from '@/kit/RecordButton'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { AvailablePayment, Id } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import type { ScreenProps } from '@/services/routes'
import { codePage } from './collecting'

const wordsOf = ({ payDate, payWayDesc, payAmount }: AvailablePayment) =>
  `${payDate ?? ''} ${payWayDesc ?? ''} ${money.print(payAmount)}元`

/** Pays an order with money that the customer has paid before. */
export default function FundsPayment({
  navigation,
  route,
}: ScreenProps<'/league-order/detail/funds-payment'>) {
  const { orderId, amount2Received } = route.params ?? {}
  const { data, phase, refresh, renew } = useRequest(Apis.leagueOrder.availablePaymentList, {
    query: { orderId },
    refreshOnWindowFocus: true,
  })
  const [chosenId, setChosenId] = useState<Id | null>()
  const funds = listOf(data?.orderAvailablePaymentList)
  // A chosen payment counts only while the newest reply still offers it.
  const chosen = funds.find(({ billPayFlowId }) => isSameId(billPayFlowId, chosenId))

  // A payment that was tried and is no longer offered may have paid the order: the sum must not be collected again.
  const [tried, setTried] = useState<AvailablePayment>()
  const isTaken = tried && !funds.some(({ billPayFlowId }) => isSameId(billPayFlowId, tried.billPayFlowId))
  const isNothingToUse = Boolean(data?.orderAvailablePaymentList) && !funds.length && !tried
  const code = codePage(orderId, amount2Received)
  const goOn = useEffectEvent(() => navigation.replace('/webview', code))
  useEffect(() => {
    if (isNothingToUse) goOn()
  }, [isNothingToUse])

  const { submit: pay } = useSubmit(
    async (fund: AvailablePayment) => {
      const { billPayFlowId, payAmount } = fund
      setTried(fund)
      await Apis.leagueOrder.payUseFunds({ orderId, orderPaymentList: [{ billPayFlowId, payAmount }] })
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
      // Shows whether this try has paid after all, before there is another.
      renew: (isDone) => isDone || renew(),
      onDone: (payAmount) =>
        navigation.replace('/league-order/detail/funds-payment-success', { orderId, payAmount }),
    },
  )

  return (
    <Page>
      <Header />
      {funds.length ? <Banner type="warning">承租方账户存有余额，可用于本单</Banner> : null}
      {data !== undefined && !isNothingToUse ? (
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
          {isTaken ? null : (
            <View style="row items-center justify-center mt-24">
              <Text style="text-14 text-2">不使用可用资金？</Text>
              <RecordButton type="flat" hitSlop={12} onPress={() => navigation.navigate('/webview', code)}>
                生成收款码
              </RecordButton>
            </View>
          )}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={isNothingToUse ? 'loading' : phase} retry={refresh} />
      )}
      <Footer>
        {chosen ? (
          <View style="row items-center">
            <Text style="text-14">本单使用资金：</Text>
            <Text style="text-24 text-600 text-din text-danger">{money.print(chosen.payAmount)}</Text>
            <Text style="text-14 ml-4">元</Text>
          </View>
        ) : null}
        <RecordButton size="xxl" disabled={!chosen} onPress={() => chosen && pay(chosen)}>
          使用可用资金支付
        </RecordButton>
      </Footer>
    </Page>
  )
}
