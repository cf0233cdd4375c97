import { useRef, useState } from 'react'
import { Apis } from '@/services/apis'
import type { CardInstance, CardPackage, CouponInstance } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { Cashier } from '../cashier/Cashier'
import type { PaymentRequest } from '../cashier/payMethods'
import type { Outcomes } from '../cashier/usePayment'
import { CardInstancePage } from './CardInstancePage'
import { CardPackOffer } from './CardPackOffer'
import { CounponPage } from './CounponPage'
import { priceLines } from './priceLines'
import { getConditionParams, isPackChosen } from './quoteTexts'
import type { QuotedLead, Selection } from './quoteTexts'
import type { LeadOffer } from './useLeadQuote'

type Props = Outcomes & {
  /** The lead for sale now; `quoted` may still hold the price of another one. */
  offer: LeadOffer
  quoted?: QuotedLead & { offer: LeadOffer }
  choose: (selection: Selection) => void
  forget: () => void
}

const plant = (point: string, params?: object, method?: string) =>
  Farm.plant({ key: `vell_app_lead_detail_payment_${point}`, method, params })

/** Shows what a lead costs with the merchant's card, card pack and coupon, lets him change them, and takes the money. */
export function LeadPurchaseSheet({ offer, quoted, choose, forget, onSuccess, onFail, onCancel }: Props) {
  const [page, setPage] = useState<'card' | 'coupon'>()
  const lastPurchase = useRef<object>(undefined)

  const close = () => {
    forget()
    setPage(undefined)
  }
  const purchase = ({ paymentConfirm, payInfos }: PaymentRequest) => {
    const params = {
      ...quoted?.offer,
      ...getConditionParams(quoted?.selection ?? {}),
      ...paymentConfirm,
      payInfos: payInfos ?? {},
    }
    lastPurchase.current = params
    plant('purchase_ck', params, 'click-static')
    return Apis.merchant.lead.purchase(params)
  }

  const openCards = () => {
    plant('cardpack_pick_ck', undefined, 'click-static')
    setPage('card')
  }
  const isTicked = quoted !== undefined && isPackChosen(quoted)
  const togglePack = (cardPackage: CardPackage) => {
    plant(`cardpack_${isTicked ? 'cancel' : 'select'}`, { cardPackageId: cardPackage.id }, 'click-static')
    choose(isTicked ? {} : { cardPackage })
  }
  // Another card or coupon replaces the whole selection; confirming the same one changes nothing.
  const change = (name: 'cardInstance' | 'couponInstance', chosen?: CardInstance | CouponInstance | null) => {
    const isSame = String(chosen?.id) === String(quoted?.selection[name]?.id)
    if (!isSame) choose({ [name]: chosen })
  }
  const { leadsInfoId, leadsInfoRelationId } = offer
  const backToPayment = () => setPage(undefined)
  const pack = quoted?.quote.cardPackage

  return (
    <Cashier
      isOpen={quoted !== undefined}
      title="购买线索"
      scene="lead_detail"
      params={{
        paymentDesc: '购买后即可立即联系客户',
        priceDescList:
          quoted && priceLines(quoted, { onCardPress: openCards, onCouponPress: () => setPage('coupon') }),
        offer: pack && <CardPackOffer data={pack} isTicked={isTicked} onToggle={() => togglePack(pack)} />,
        paymentConfirm: quoted?.quote.paymentConfirm,
      }}
      handlePayment={purchase}
      onSuccess={(isTold) => {
        plant('success', lastPurchase.current)
        onSuccess(isTold)
      }}
      onFail={(isTold) => {
        plant('fail', lastPurchase.current)
        onFail(isTold)
      }}
      onCancel={() => {
        plant('cancel', lastPurchase.current)
        onCancel()
      }}
      onBack={backToPayment}
      onHide={close}
    >
      {page === 'card' ? (
        <CardInstancePage
          leadsInfoId={leadsInfoId}
          leadsRelationId={leadsInfoRelationId}
          value={quoted?.selection.cardInstance}
          onSelect={(card) => change('cardInstance', card)}
          switchCoupon={backToPayment}
        />
      ) : page === 'coupon' ? (
        <CounponPage
          leadsInfoId={leadsInfoId}
          value={quoted?.selection.couponInstance}
          onSelect={(coupon) => change('couponInstance', coupon)}
          switchCoupon={backToPayment}
        />
      ) : null}
    </Cashier>
  )
}
