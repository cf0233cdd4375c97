import { watchPageExit } from '@/phone/pageExit'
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

export const NO_CONNECTION = '网络拥堵，请检查网络连接'

/** Hears of a request that sets out, and yields what is to hear of its end. */
type Watcher = (request: HttpRequest) => (reply?: HttpReply, failure?: unknown) => void

let watcher: Watcher | undefined

export function watchExchanges(next: Watcher) {
  watcher = next
}

async function send({ url, timeout, responseType, ...init }: HttpRequest): Promise<HttpReply> {
  const isLeavingPage = watchPageExit()
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), timeout)
  try {
    const response = await fetch(url, { ...init, signal: controller.signal })
    const headers: HttpReply['headers'] = {}
    response.headers.forEach((value, name) => (headers[name] = value))
    const data = responseType === 'blob' ? await response.blob() : await response.text()
    return { status: response.status, headers, data }
  } catch {
    // Taken for a failure, the end of the page would log its user out.
    if (isLeavingPage()) return new Promise(() => undefined)
    throw new RequestFailure(controller.signal.aborted ? '请求超时' : NO_CONNECTION)
  } finally {
    clearTimeout(timer)
  }
}

/** Sends one request and hands back the reply, whatever its status. */
export async function exchange(request: HttpRequest): Promise<HttpReply> {
  const end = watcher?.(request)
  try {
    const reply = await send(request)
    end?.(reply)
    return reply
  } catch (failure) {
    end?.(undefined, failure)
    throw failure
  }
}
