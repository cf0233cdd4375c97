import { Hono } from 'hono'
import { takeWechatPart } from '../business/money/payments'
import { payments } from '../records/payments'

/** How a payment in WeChat can end, by WeChat's own codes. */
const outcomes: Record<string, number> = { success: 0, failure: -1, cancel: -2 }

/**
 * Plays WeChat towards a phone that has it: journeys hand it what the app gives to WeChat, with the `outcome` that they
 * want. "silence" takes the money and never answers.
 */
export const wechat = new Hono()

wechat.post('/pay', async (context) => {
  const { prepayId, outcome = 'success' } = await context.req.json<{ prepayId?: string; outcome?: string }>()
  const payment = payments.all().find((known) => known.prepayId === prepayId)
  const isPaying = outcome === 'success' || outcome === 'silence'
  const isRefused = !payment || (isPaying && !takeWechatPart(payment))
  if (outcome === 'silence') return new Promise<Response>(() => undefined)
  return context.json({ errCode: isRefused ? -1 : (outcomes[outcome] ?? -1) })
})
