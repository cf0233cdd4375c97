import { useImperativeHandle, useRef } from 'react'
import type { Ref } from 'react'
import { Apis } from '@/services/apis'
import type { CardPackage, CardPackageQuote } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { merchantStore } from '@/services/stores/merchantStore'
import { Cashier } from '../cashier/Cashier'
import { discountLine } from '../cashier/discountLine'
import type { PaymentRequest } from '../cashier/payMethods'
import { useQuote } from '../cashier/useQuote'

export type CardPackPaymentHandle = { show(pack: CardPackage): void; hide(): void }

type Props = {
  ref?: Ref<CardPackPaymentHandle>
  /** `isTold`: the merchant has seen the outcome already. */
  onPaymentSuccess: (pack: CardPackage, isTold?: boolean) => void
  onPaymentFailed: (isTold?: boolean) => void
  onPaymentCancel: () => void
}

type Offer = { pack: CardPackage; quote: CardPackageQuote }
type Bought = { pack: CardPackage; params: object }

const plant = (point: string, params?: object, method?: string) =>
  Farm.plant({ key: `vell_app_cardpack_payment_${point}`, method, params })

/** Sells a card pack at the price that the server names for it. */
export function CardPackPayment({ ref, onPaymentSuccess, onPaymentFailed, onPaymentCancel }: Props) {
  const { quoted, ask, forget } = useQuote<Offer>()
  const last = useRef<Bought>(undefined)
  const hasFailed = useRef(false)
  const { cardPackage, paymentConfirm } = quoted?.quote ?? {}

  useImperativeHandle(ref, () => ({
    show: (pack) =>
      void ask(async () => {
        // The last payment may have gone through all the same: the merchant has to see what he has left.
        if (hasFailed.current) await merchantStore.refresh()
        hasFailed.current = false
        const quote = await Apis.merchant.cardPack.paymentConfirm({ cardPackageId: pack.id })
        return { pack, quote: quote ?? {} }
      }),
    hide: forget,
  }))

  const purchase = async ({ paymentConfirm, payInfos }: PaymentRequest) => {
    if (!quoted) return null
    const { pack } = quoted
    const params = { cardPackageId: pack.id, payInfos: payInfos ?? {}, ...paymentConfirm }
    last.current = { pack, params }
    plant('ck', params, 'click-static')
    return Apis.merchant.cardPack.purchase(params)
  }

  return (
    <Cashier
      isOpen={quoted !== undefined}
      title="支付"
      scene="cardpack"
      params={{
        priceDescList: [
          { label: '总价', value: `¥${cardPackage?.originPrice ?? '-'}` },
          discountLine(cardPackage?.amountOfDiscount),
        ],
        paymentConfirm,
      }}
      handlePayment={purchase}
      onSuccess={(isTold) => {
        plant('success', last.current?.params)
        onPaymentSuccess(last.current?.pack ?? {}, isTold)
      }}
      onFail={(isTold) => {
        plant('fail', last.current?.params)
        hasFailed.current = true
        onPaymentFailed(isTold)
      }}
      onCancel={() => {
        plant('cancel', last.current?.params)
        onPaymentCancel()
      }}
      onHide={forget}
    />
  )
}
