import { NO_CONNECTION } from '@/phone/noConnection'
import { watchPageExit } from '@/phone/pageExit'
import { reasonOf } from '@/phone/reasonOf'
import { timeLimit } from '@/phone/timeLimit'
import { RequestFailure, type HttpReply } from './failure'

export type HttpRequest = {
  url: string
  method?: string
  headers?: Record<string, string>
  body?: string | FormData
  responseType?: 'text' | 'blob'
  /** In milliseconds, until the last byte has arrived. */
  timeout: number
}

export const TIMED_OUT = '请求超时'

export type Exchange = {
  request: Pick<HttpRequest, 'url' | 'method' | 'body'>
  startedAt: number
  /** Missing while the request is on its way. */
  endedAt?: number
  reply?: Pick<HttpReply, 'status' | 'data'>
  failure?: unknown
}

type Watcher = (exchange: Exchange) => void

/**
 * The exchanges before the debug console was there to watch; the build for users keeps none. The variable stands here by
 * its whole name, since the bundler replaces it by its value.
 */
let early: Exchange[] | undefined = process.env.EXPO_PUBLIC_APP_ENV === 'prod' ? undefined : []
const mostEarly = 50

let watcher: Watcher = (exchange) => {
  if (!early || early.includes(exchange)) return
  early.push(exchange)
  if (early.length > mostEarly) early.shift()
}

/** Tells of each exchange when it sets out and when it ends, and of those that went before. */
export function watchExchanges(next: Watcher) {
  watcher = next
  early?.forEach(next)
  early = undefined
}

async function receive({ url, timeout, responseType, ...init }: HttpRequest, signal: AbortSignal) {
  const response = await fetch(url, { ...init, signal })
  const headers: HttpReply['headers'] = {}
  response.headers.forEach((value, name) => (headers[name] = value))
  const data = responseType === 'blob' ? await response.blob() : await response.text()
  return { status: response.status, headers, data }
}

async function send(request: HttpRequest): Promise<HttpReply> {
  const pageStays = watchPageExit()
  const controller = new AbortController()
  let stopClock = () => {}
  // On Android `fetch` never ends when the abort comes just as the reply does: so the time limit also fails the call itself.
  const timeUp = new Promise<never>((_, reject) => {
    stopClock = timeLimit(request.timeout, () => {
      controller.abort()
      reject(new Error(TIMED_OUT))
    })
  })
  try {
    return await Promise.race([receive(request, controller.signal), timeUp])
  } catch (error) {
    const failure = new RequestFailure(controller.signal.aborted ? TIMED_OUT : NO_CONNECTION)
    failure.cause = reasonOf(error)
    await pageStays() // a browser ends the calls of a page that is left: nobody is to be told of a failure
    throw failure
  } finally {
    stopClock()
  }
}

/** Does the work, and shows it in the debug console. */
export async function logExchange<Reply extends NonNullable<Exchange['reply']>>(
  request: Exchange['request'],
  work: () => Promise<Reply>,
) {
  const exchange: Exchange = { request, startedAt: Date.now() }
  watcher(exchange)
  try {
    const reply = await work()
    exchange.reply = reply
    return reply
  } catch (failure) {
    exchange.failure = failure
    throw failure
  } finally {
    exchange.endedAt = Date.now()
    watcher(exchange)
  }
}

/** Sends one request and hands back the reply, whatever its status. */
export const exchange = (request: HttpRequest) => logExchange(request, () => send(request))
