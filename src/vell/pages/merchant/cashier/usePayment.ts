import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { onActive } from '@/phone/appState'
import { NoWechat } from '@/phone/wechat'
import { Apis } from '@/services/apis'
import type { PlacedOrder, PurchaseReply } from '@/services/apis/types'
import { Loading, showFailure } from '@/services/overlays'
import { pay, type PaymentFailure } from '@/services/pay'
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

/**
 * `reporting`: the server is being told of a failure. `asked`: the merchant is being asked whether he has paid.
 * `declined`: he has said no and may pay again.
 */
type State = 'placing' | 'inWechat' | 'reporting' | 'asked' | 'declined' | 'ended'
type Payment = { state: State; isPaid?: boolean }

const isUnderWay = (state: State) => ['placing', 'inWechat', 'reporting'].includes(state)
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
  const [shown, setShown] = useState<State>('ended')

  const enter = (payment: Payment, state: State) => {
    payment.state = state
    if (payment === latest.current) setShown(state)
  }

  // Whoever could leave meanwhile would pay again.
  const isHeld = isUnderWay(shown)
  useEffect(() => (isHeld ? Loading.hold() : undefined), [isHeld])

  const end = (payment: Payment, tell: (outcomes: Outcomes) => void) => {
    if (payment !== latest.current) return
    enter(payment, 'ended')
    tell(newest.current)
  }

  const reportFailure = async (payment: Payment, order: PlacedOrder, failure?: PaymentFailure) => {
    const isCancelled = wasCancelled(failure)
    enter(payment, 'reporting')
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
    enter(payment, 'inWechat')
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
    const { state } = latest.current ?? {}
    if (state && state !== 'declined' && state !== 'ended') return
    const payment: Payment = { state: 'placing' }
    latest.current = payment
    enter(payment, 'placing')
    const take = (reply: PurchaseReply | null) => {
      if (!isByWechat) end(payment, ({ onSuccess }) => onSuccess())
      else if (reply) void payInWechat(payment, reply.placeOrder ?? {})
      else end(payment, ({ onFail }) => onFail())
    }
    const refuse = (error: unknown) => {
      showFailure(error)
      end(payment, ({ onFail }) => (hasWords(error) ? onFail(true) : onFail()))
    }
    await newest.current.handlePayment(request).then(take, refuse)
  }

  const ask = () => {
    if (latest.current?.state === 'inWechat') enter(latest.current, 'asked')
  }
  const askNow = useEffectEvent(ask)
  useEffect(function askAfterTheReturn() {
    let timer: ReturnType<typeof setTimeout> | undefined
    const stop = onActive(() => {
      clearTimeout(timer)
      timer = setTimeout(() => askNow(), patience)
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
    enter(payment, 'declined')
  }

  return { start, isBusy: shown === 'placing', isHeld, ask, isAsking: shown === 'asked', answer }
}
