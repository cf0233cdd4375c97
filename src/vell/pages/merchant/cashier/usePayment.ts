import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { onActive } from '@/phone/appState'
import { NoWechat } from '@/phone/wechat'
import { Apis } from '@/services/apis'
import type { PlacedOrder, PurchaseReply } from '@/services/apis/types'
import { showFailure } from '@/services/overlays'
import { pay, type PaymentFailure } from '@/services/pay'
import { underLoading } from '@/services/underLoading'
import type { PaymentRequest } from './payMethods'

/** How a purchase ends. `isTold`: the merchant has seen the outcome already. */
export type Outcomes = {
  onSuccess: (isTold?: boolean) => void
  onFail: (isTold?: boolean) => void
  onCancel: () => void
}

export type Purchase = Outcomes & {
  /** Places the order. */
  handlePayment: (request: PaymentRequest) => Promise<PurchaseReply | null>
}

type Payment = {
  /** `asked`: the merchant is being asked whether he has paid. `declined`: he has said no and may pay again. */
  state: 'placing' | 'inWechat' | 'asked' | 'declined' | 'ended'
  isPaid?: boolean
}

const busyStates: Payment['state'][] = ['placing', 'inWechat', 'asked']
/** WeChat's answer may come right after the user's return. */
const patience = 1000
const cancelled = -2

const wasCancelled = (failure: PaymentFailure | undefined) =>
  failure?.errCode === cancelled ||
  (failure?.message as { code?: unknown } | null | undefined)?.code === cancelled

const hasWords = (error: unknown) => Boolean((error as { message?: unknown } | null | undefined)?.message)

/**
 * One press is one order, and its outcome is told once: also when the sheet has been closed or the app was away, and
 * never to a later purchase.
 */
export function usePayment(purchase: Purchase) {
  const newest = useRef(purchase)
  useLayoutEffect(() => void (newest.current = purchase))
  const latest = useRef<Payment>(undefined)
  const [isBusy, setIsBusy] = useState(false)
  const [isAsking, setIsAsking] = useState(false)

  const end = (payment: Payment, tell: (outcomes: Outcomes) => void) => {
    if (payment !== latest.current) return
    payment.state = 'ended'
    setIsAsking(false)
    tell(newest.current)
  }

  const reportFailure = async (payment: Payment, order: PlacedOrder, failure?: PaymentFailure) => {
    const isCancelled = wasCancelled(failure)
    payment.state = 'placing' // until the server knows, nothing else is paid
    // The merchant is told of the failure even if the server can't be.
    await Apis.merchant.pay
      .cancel({ ...order, paymentStatus: isCancelled ? 'CANCEL' : 'FAIL' })
      .catch(() => undefined)
    end(payment, ({ onCancel, onFail }) => {
      if (isCancelled) return onCancel()
      const reason = failure?.message
      if (!(reason instanceof NoWechat)) return onFail()
      showFailure(reason)
      onFail(true)
    })
  }

  const payInWechat = async (payment: Payment, order: PlacedOrder) => {
    payment.state = 'inWechat'
    const takePaid = () => {
      payment.isPaid = true
      // While the merchant is being asked, his answer decides. After a no, this success spares him a second payment.
      if (payment.state === 'inWechat' || payment.state === 'declined')
        end(payment, ({ onSuccess }) => onSuccess())
    }
    const payload = order.wechatAppPaySecretInfo ?? undefined
    await pay({ paymentType: 'wechatpay', payload }).then(takePaid, (failure: PaymentFailure | undefined) =>
      reportFailure(payment, order, failure),
    )
  }

  const start = async (request: PaymentRequest, isByWechat: boolean) => {
    const before = latest.current
    if (before && busyStates.includes(before.state)) return
    const payment: Payment = { state: 'placing' }
    latest.current = payment
    setIsBusy(true)
    const take = (reply: PurchaseReply | null) => {
      if (!isByWechat) end(payment, ({ onSuccess }) => onSuccess())
      else if (reply) void payInWechat(payment, reply.placeOrder ?? {})
      else end(payment, ({ onFail }) => onFail())
    }
    const refuse = (error: unknown) => {
      showFailure(error)
      end(payment, ({ onFail }) => (hasWords(error) ? onFail(true) : onFail()))
    }
    await underLoading(() => newest.current.handlePayment(request)).then(take, refuse)
    setIsBusy(false)
  }

  const ask = useEffectEvent(() => {
    if (latest.current?.state !== 'inWechat') return
    latest.current.state = 'asked'
    setIsAsking(true)
  })
  useEffect(function askAfterTheReturn() {
    let timer: ReturnType<typeof setTimeout> | undefined
    const stop = onActive(() => {
      clearTimeout(timer)
      timer = setTimeout(() => ask(), patience)
    })
    return () => {
      stop()
      clearTimeout(timer)
    }
  }, [])

  const answer = (isFinished: boolean) => {
    const payment = latest.current
    if (payment?.state !== 'asked') return
    if (isFinished) return end(payment, ({ onSuccess }) => onSuccess(true))
    if (payment.isPaid) return end(payment, ({ onSuccess }) => onSuccess())
    payment.state = 'declined'
    setIsAsking(false)
  }

  return { start, isBusy, isAsking, answer }
}
