import { useEffect, useState } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { LabelValueList } from '@/kit/LabelValueList'
import type { LabelValueRow } from '@/kit/LabelValues'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import type { PaymentConfirm } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { money } from '@/services/money'
import { useStore } from '@/services/store'
import { PaymentMethod } from './PaymentMethod'
import { paymentRequest, readPayment, usesWechat } from './payMethods'
import type { PaymentRequest, PayMethod } from './payMethods'

export type PaymentParams = {
  paymentDesc?: string
  priceDescList?: LabelValueRow[]
  /** Stands under the prices. */
  offer?: ReactNode
  paymentConfirm?: PaymentConfirm | null
}

type Props = PaymentParams & {
  scene: string
  isBusy: boolean
  onPay: (request: PaymentRequest, isByWechat: boolean) => void
}

const unknown: PaymentConfirm = {}

/** The sum, what it is made of, and the ways to pay it. */
export function PaymentPage({
  scene,
  paymentDesc,
  priceDescList,
  offer,
  paymentConfirm,
  isBusy,
  onPay,
}: Props) {
  const confirm = paymentConfirm ?? unknown
  const { paymentAmount } = confirm
  const { isKnown, isFree, hasChoice, first } = readPayment(confirm)
  // Another price begins with its own first way to pay.
  const [choice, setChoice] = useState<{ of: PaymentConfirm; method: PayMethod }>()
  const method = choice?.of === confirm ? choice.method : first

  const { totalBalance } = useStore().state.merchant?.fundAccountVO ?? {}
  const insufficientBalance = money.compare(paymentAmount, totalBalance) > 0
  useEffect(() => {
    const params = { isFree, insufficientBalance }
    Farm.plant({ key: `vell_app_${scene}_payment_sw`, method: 'view', params })
  }, [scene, isFree, insufficientBalance])

  const isCombined = method === 'ACCOUNT_AND_WECHAT'
  const payText = `确认${isCombined ? '组合' : ''}支付${isKnown ? paymentAmount : '-'}元`
  return (
    <>
      <ScrollArea style="flex-auto" contentContainerStyle="pa-16 gap-12">
        {paymentDesc ? <Text style="text-12 text-2 text-center">{paymentDesc}</Text> : null}
        <Text style="text-32 text-600 text-din text-center">¥{isKnown ? paymentAmount : '-'}</Text>
        {priceDescList?.length ? <LabelValueList alignment="justify" data={priceDescList} /> : null}
        {offer}
        {hasChoice ? (
          <>
            <Separator />
            <PaymentMethod
              scene={scene}
              confirm={confirm}
              method={method}
              onChange={(method) => setChoice({ of: confirm, method })}
            />
          </>
        ) : null}
      </ScrollArea>
      <Footer>
        <Button
          size="xxl"
          disabled={!isKnown}
          loading={isBusy}
          onPress={() => onPay(paymentRequest(confirm, method), usesWechat(method))}
        >
          {isFree ? '确认购买' : payText}
        </Button>
      </Footer>
    </>
  )
}
