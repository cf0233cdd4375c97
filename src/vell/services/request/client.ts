import axios, { isAxiosError } from 'axios'
import { randomId } from '@/device/randomId'
import { objectToQuery } from '../objectToQuery'
import type { EndpointOptions, Method, RequestData } from './endpoint'
import { RequestFailure } from './failure'
import { readReply } from './reply'
import { sign } from './signature'

export type ReplyEnvelope = { code?: number; data?: unknown; success?: boolean; desc?: string }
export type HttpReply = { status: number; headers: unknown; data: unknown }

export type RequestOption = EndpointOptions & {
  url: string
  method: Method
  baseURL: string
  salt: string
  /** The whole Authorization value; empty for none. */
  token: string
  /** The user's traffic flag. */
  flag?: string
  headers: Record<string, string | number | undefined>
  fetchData: RequestData
  /** The server has answered and refused. */
  onRefused?: (envelope: ReplyEnvelope, status: number) => void
}

const isForm = (data: unknown) => typeof FormData !== 'undefined' && data instanceof FormData

export const joinAddress = (baseURL: string, url: string) =>
  /^https?:\/\//i.test(url) ? url : `${baseURL.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}`

/** The path without scheme, host and query: what the signature covers. */
const pathOf = (address: string) => address.replace(/^https?:\/\/[^/?#]*/i, '').replace(/[?#].*$/, '') || '/'

function settingsOf(option: RequestOption) {
  const { url, baseURL, salt, token, flag, ignoreToken, fetchData } = option
  const method = option.method.toLowerCase() as Lowercase<Method>
  const isInQuery = method === 'get' || method === 'delete'
  const query = isInQuery && fetchData ? objectToQuery(fetchData) : ''
  const body = isInQuery || !fetchData ? undefined : isForm(fetchData) ? fetchData : JSON.stringify(fetchData)
  const address = joinAddress(baseURL, url)

  const stamp = { timestamp: String(Date.now()), nonce: randomId() }
  const signature = sign({
    salt,
    method,
    path: pathOf(address),
    query,
    body: typeof body === 'string' ? body : '',
    ...stamp,
  })
  const headers: Record<string, string | number | undefined> = {
    ...option.headers,
    // A form's own type carries its boundary, which only the HTTP client knows.
    'Content-Type': typeof body === 'string' ? 'application/json' : undefined,
    Authorization: ignoreToken || !token ? undefined : token,
    'x-flow-id': flag || undefined,
    'x-sign': signature,
    'x-timestamp': stamp.timestamp,
    'x-nonce': stamp.nonce,
  }
  return {
    url: query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address,
    method,
    data: body,
    headers: Object.fromEntries(
      Object.entries(headers).flatMap(([name, value]) =>
        value === undefined ? [] : [[name, String(value)]],
      ),
    ),
    responseType: option.responseType ?? 'json',
    transformResponse: option.responseType === 'blob' ? undefined : readReply,
    timeout: option.responseType === 'blob' ? 30_000 : 20_000,
  }
}

const noConnection = '网络拥堵，请检查网络连接'

function transportFailure(error: unknown) {
  if (!isAxiosError(error)) return error
  const { code, message, response } = error
  if (code === 'ERR_NETWORK' || /network error/i.test(message)) return new RequestFailure(noConnection)
  if (code === 'ECONNABORTED' || /timeout/i.test(message)) return new RequestFailure('请求超时')
  const { desc } = (response?.data ?? {}) as ReplyEnvelope
  return new RequestFailure(desc || '服务器开小差，请稍后再试', response?.status, undefined, response)
}

/** Sends one call and unwraps the reply: the envelope's data, or the whole reply where the options ask for it. */
export async function requestCreatorClient(option: RequestOption): Promise<unknown> {
  const reply: HttpReply = await axios.request(settingsOf(option)).catch((error: unknown) => {
    throw transportFailure(error)
  })
  const isBinary = typeof Blob !== 'undefined' && reply.data instanceof Blob
  if (isBinary || option.alwaysRaw) return reply

  // The login page of a public network answers in the gateway's place.
  if (reply.data === null || typeof reply.data !== 'object') throw new RequestFailure(noConnection)
  const envelope = reply.data as ReplyEnvelope
  if (reply.status === 200 && envelope.success) return option.raw ? reply : envelope.data

  option.onRefused?.(envelope, reply.status)
  throw new RequestFailure(envelope.desc ?? '', envelope.code, envelope.data, reply)
}
