import { NO_CONNECTION } from '@/phone/noConnection'
import { isAndroid } from '@/phone/platform'
import { randomId } from '@/phone/randomId'
import { objectToQuery } from '../objectToQuery'
import { mayWrite, type EndpointOptions, type Method, type RequestData } from './endpoint'
import { exchange, type HttpRequest } from './exchange'
import { RequestFailure, type HttpReply } from './failure'
import { readReply } from './reply'
import { sign } from './signature'

export type ReplyEnvelope = { code?: number; data?: unknown; success?: boolean; desc?: string }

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

const isForm = (data: unknown): data is FormData =>
  typeof FormData !== 'undefined' && data instanceof FormData

const joinAddress = (baseURL: string, url: string) =>
  /^https?:\/\//i.test(url) ? url : `${baseURL.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}`

/** The path without scheme, host and query: what the signature covers. */
const pathOf = (address: string) => address.replace(/^https?:\/\/[^/?#]*/i, '').replace(/[?#].*$/, '') || '/'

function settingsOf(option: RequestOption): HttpRequest {
  const { url, baseURL, salt, token, flag, ignoreToken, fetchData } = option
  const method = option.method.toUpperCase()
  const isInQuery = method === 'GET' || method === 'DELETE'
  const query = isInQuery && fetchData ? objectToQuery(fetchData) : ''
  const body = isInQuery || !fetchData ? undefined : isForm(fetchData) ? fetchData : JSON.stringify(fetchData)
  const address = joinAddress(baseURL, url)
  const isBlob = option.responseType === 'blob'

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
    // Android's HTTP client sends a call again by itself when the connection breaks: twice, where the server had done it
    // already. This forbids it: `plugins/ShellClient.kt` reads it, and takes it off.
    'x-once': isAndroid && mayWrite({ method: option.method, options: option }) ? 'yes' : undefined,
  }
  return {
    url: query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address,
    method,
    body,
    headers: Object.fromEntries(
      Object.entries(headers).flatMap(([name, value]) =>
        value === undefined ? [] : [[name, String(value)]],
      ),
    ),
    responseType: isBlob ? 'blob' : 'text',
    timeout: isBlob ? 30_000 : 20_000,
  }
}

/** The server's reason, where it gives one. */
export const wordsOf = (reply: unknown) => {
  const desc = (reply as ReplyEnvelope | null)?.desc
  return typeof desc === 'string' ? desc : ''
}

const isFine = (status: number) => status >= 200 && status < 300

/** Sends one call and unwraps the reply: the envelope's data, or the whole reply where the options ask for it. */
export async function requestCreatorClient(option: RequestOption): Promise<unknown> {
  const received = await exchange(settingsOf(option))
  const reply: HttpReply = { ...received, data: readReply(received.data) }
  if (!isFine(reply.status)) {
    throw new RequestFailure(
      wordsOf(reply.data) || '服务器开小差，请稍后再试',
      reply.status,
      undefined,
      reply,
    )
  }
  const isBinary = typeof Blob !== 'undefined' && reply.data instanceof Blob
  if (isBinary || option.alwaysRaw) return reply

  // No record: a public network has answered with its login page instead of the gateway.
  if (reply.data === null || typeof reply.data !== 'object') throw new RequestFailure(NO_CONNECTION)
  const envelope = reply.data as ReplyEnvelope
  if (reply.status === 200 && envelope.success) return option.raw ? reply : envelope.data

  option.onRefused?.(envelope, reply.status)
  throw new RequestFailure(wordsOf(envelope), envelope.code, envelope.data, reply)
}
