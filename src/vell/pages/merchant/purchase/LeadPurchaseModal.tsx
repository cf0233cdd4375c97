import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { useIsInSight } from '@/kit/hooks/useFocus'
import { Apis } from '@/services/apis'
import type { CardPackage } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { Cashier } from '../cashier/Cashier'
import type { PaymentRequest } from '../cashier/payMethods'
import type { Outcomes } from '../cashier/usePayment'
import { CardInstancePage } from './CardInstancePage'
import { CardPackOffer } from './CardPackOffer'
import { CounponPage } from './CounponPage'
import { priceLines } from './priceLines'
import { getConditionParams, isPackChosen } from './quoteTexts'
import { useLeadQuote } from './useLeadQuote'
import type { LeadOffer } from './useLeadQuote'

export type LeadPurchaseModalHandle = { show(): void; hide(): void }

type Props = Outcomes & {
  ref?: Ref<LeadPurchaseModalHandle>
  businessParams: LeadOffer
}

const plant = (point: string, params?: object, method?: string) =>
  Farm.plant({ key: `vell_app_lead_detail_payment_${point}`, method, params })

/** Sells a lead at the price that the server names for it, with the merchant's card, card pack and coupon. */
export function LeadPurchaseModal({ ref, businessParams, onSuccess, onFail, onCancel }: Props) {
  const { quoted, open, choose, forget } = useLeadQuote(businessParams)
  const [page, setPage] = useState<'card' | 'coupon'>()
  const isInSight = useIsInSight()
  const lastPurchase = useRef<object>(undefined)

  const close = () => {
    forget()
    setPage(undefined)
  }
  useImperativeHandle(ref, () => ({ show: () => void open(), hide: close }))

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
    void choose(isTicked ? {} : { cardPackage })
  }
  const { leadsInfoId, leadsInfoRelationId } = businessParams
  const backToPayment = () => setPage(undefined)
  const pack = quoted?.quote.cardPackage

  return (
    <Cashier
      isOpen={quoted !== undefined && isInSight}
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
      onHide={close}
    >
      {page === 'card' ? (
        <CardInstancePage
          leadsInfoId={leadsInfoId}
          leadsRelationId={leadsInfoRelationId}
          value={quoted?.selection.cardInstance}
          onSelect={(cardInstance) => void choose({ cardInstance })}
          switchCoupon={backToPayment}
        />
      ) : page === 'coupon' ? (
        <CounponPage
          leadsInfoId={leadsInfoId}
          value={quoted?.selection.couponInstance}
          onSelect={(couponInstance) => void choose({ couponInstance })}
          switchCoupon={backToPayment}
        />
      ) : null}
    </Cashier>
  )
}
