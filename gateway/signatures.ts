import { timingSafeEqual } from 'node:crypto'
import { sign } from '@/services/request/signature'
import { Refusal } from './refusal'

const LIFETIME = 5 * 60 * 1000

/** The nonces of the last minutes with the time from which each may be forgotten. */
const used = new Map<string, number>()

function equal(one: string, other: string) {
  const [bytes, others] = [Buffer.from(one), Buffer.from(other)]
  return bytes.length === others.length && timingSafeEqual(bytes, others)
}

/** Refuses a request that was not signed with the environment's salt, is too old or came before. */
export function checkSignature(request: Request, body: string, salt: string, now = Date.now()) {
  const { pathname, search } = new URL(request.url)
  const given = request.headers.get('x-sign') ?? ''
  const timestamp = request.headers.get('x-timestamp') ?? ''
  const nonce = request.headers.get('x-nonce') ?? ''
  if (!given || !timestamp || !nonce) throw new Refusal(401, '请求缺少签名')

  const signed = {
    salt,
    method: request.method,
    path: pathname,
    query: search.slice(1),
    body,
    timestamp,
    nonce,
  }
  if (!equal(sign(signed), given)) throw new Refusal(401, '请求签名不正确')
  if (!(Math.abs(now - Number(timestamp)) <= LIFETIME)) throw new Refusal(401, '手机时间不准确，请校准后重试')

  for (const [old, end] of used) {
    if (end > now) break
    used.delete(old)
  }
  if (used.has(nonce)) throw new Refusal(401, '请求重复')
  // A request may come from a clock that runs ahead, so it can be repeated for twice the lifetime.
  used.set(nonce, now + 2 * LIFETIME)
}
