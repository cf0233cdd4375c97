import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { LabelValueList } from '@/kit/LabelValueList'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, LeadPaymentQuote } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { showFailure } from '@/services/overlays'

export type LeadPurchaseModalHandle = { show(): void; hide(): void }

type Props = {
  ref?: Ref<LeadPurchaseModalHandle>
  businessParams: { leadsInfoId: HeldId; leadsInfoRelationId: HeldId }
  /** The flag: the user has been told already. */
  onSuccess: (isTold?: boolean) => void
  onFail: (isTold?: boolean) => void
  onCancel: () => void
}

/** Sells a lead at the price that the server names, from the merchant's balance. */
export function LeadPurchaseModal({ ref, businessParams, onSuccess, onFail }: Props) {
  const sheet = useRef<ModalHandle>(null)
  const [quote, setQuote] = useState<LeadPaymentQuote>()
  const { combinationPayInfoMap, ...confirmed } = quote?.paymentConfirm ?? {}

  const pricing = useSubmit(() => Apis.merchant.lead.paymentConfirm({ ...businessParams, recommend: true }), {
    onDone(reply) {
      setQuote(reply ?? undefined)
      sheet.current?.show()
    },
  })
  const payment = useSubmit(
    () =>
      Apis.merchant.lead.purchase({
        ...businessParams,
        ...confirmed,
        payInfos: combinationPayInfoMap?.ACCOUNT ?? {},
      }),
    {
      onDone: () => onSuccess(),
      onFail(error) {
        showFailure(error)
        onFail(true)
      },
    },
  )
  useImperativeHandle(ref, () => ({
    show: () => void pricing.submit(),
    hide: () => sheet.current?.hide(),
  }))

  const balance = confirmed.availableBalanceAmount
  const isShort = numberOf(balance) < numberOf(confirmed.paymentAmount)
  return (
    <ModalBottom ref={sheet} title="购买线索">
      <View style="pa-16 gap-16">
        <Text style="text-center text-28 text-600 text-din">¥{confirmed.paymentAmount ?? '-'}</Text>
        <Text style="text-center text-2">购买后即可立即联系客户</Text>
        <LabelValueList
          alignment="justify"
          data={[
            { label: '原价', value: `¥${quote?.standardPrice ?? '-'}` },
            numberOf(quote?.amountOfDiscount) !== 0 && {
              label: '限时特惠',
              value: `-¥${quote?.amountOfDiscount}`,
              valueStyle: 'text-danger',
            },
            { label: '账户余额', value: `¥${balance ?? '-'}` },
          ]}
        />
      </View>
      <Footer>
        <Button size="xxl" disabled={isShort} onPress={() => payment.submit()}>
          {isShort ? '账户余额不足' : '立即支付'}
        </Button>
      </Footer>
    </ModalBottom>
  )
}
