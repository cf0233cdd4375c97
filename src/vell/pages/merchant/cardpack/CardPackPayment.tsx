import { useImperativeHandle, useRef } from 'react'
import type { Ref } from 'react'
import { Apis } from '@/services/apis'
import type { CardPackage, CardPackageQuote } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { isSameId } from '@/services/isSameId'
import { numberOf } from '@/services/numberOf'
import { Cashier } from '../cashier/Cashier'
import { discountLine } from '../cashier/discountLine'
import type { PaymentRequest } from '../cashier/payMethods'
import { useQuote } from '../cashier/useQuote'

export type CardPackPaymentHandle = { show(pack: CardPackage): void; hide(): void }

type Props = {
  ref?: Ref<CardPackPaymentHandle>
  /** The flag: the merchant knows already. */
  onPaymentSuccess: (pack: CardPackage, isTold?: boolean) => void
  onPaymentFailed: (isTold?: boolean) => void
  onPaymentCancel: () => void
}

type Offer = { pack: CardPackage; quote: CardPackageQuote; cardsBefore: Promise<number | undefined> }
type Bought = Omit<Offer, 'quote'> & { params: object }

async function countCards() {
  const query = { instanceStatusSet: [1, 2], page: 1, size: 1 }
  return numberOf((await Apis.merchant.cardPack.cardList(query))?.totalElements)
}

const plant = (point: string, params?: object, method?: string) =>
  Farm.plant({ key: `vell_app_cardpack_payment_${point}`, method, params })

/** Sells a card pack at the price that the server names for it. */
export function CardPackPayment({ ref, onPaymentSuccess, onPaymentFailed, onPaymentCancel }: Props) {
  const { quoted, ask, forget } = useQuote<Offer>()
  const last = useRef<Bought>(undefined)
  const { cardPackage, paymentConfirm } = quoted?.quote ?? {}

  useImperativeHandle(ref, () => ({
    show: (pack) =>
      void ask(async () => {
        const cardsBefore = countCards().catch(() => undefined)
        const quote = await Apis.merchant.cardPack.paymentConfirm({ cardPackageId: pack.id })
        return { pack, quote: quote ?? {}, cardsBefore }
      }),
    hide: forget,
  }))

  const purchase = async ({ paymentConfirm, payInfos }: PaymentRequest) => {
    if (!quoted) return null
    const { pack, cardsBefore } = quoted
    const params = { cardPackageId: pack.id, payInfos: payInfos ?? {}, ...paymentConfirm }
    last.current = { pack, params, cardsBefore }
    plant('ck', params, 'click-static')
    return Apis.merchant.cardPack.purchase(params)
  }
  const hasArrived = async () => {
    if (!last.current || !isSameId(last.current.pack.id, quoted?.pack.id)) return false
    const before = await last.current.cardsBefore
    return before !== undefined && (await countCards()) > before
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
      hasArrived={hasArrived}
      onSuccess={(isTold) => {
        plant('success', last.current?.params)
        onPaymentSuccess(last.current?.pack ?? {}, isTold)
      }}
      onFail={(isTold) => {
        plant('fail', last.current?.params)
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
