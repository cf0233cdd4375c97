import { useSyncExternalStore } from 'react'
import { afterPaint } from '@/services/afterPaint'
import { watchExchanges, type Exchange } from '@/services/request/exchange'
import { readReply } from '@/services/request/reply'
import { maskSecrets, maskText } from '@/services/maskSecrets'

export type RequestRecord = {
  id: number
  time: number
  method: string
  url: string
  sent: string
  /** Empty while the call is on its way. */
  status: string
  isFailed: boolean
  duration: number
  received: string
}

export type LogRecord = { id: number; time: number; level: 'log' | 'info' | 'warn' | 'error'; text: string }

type Records = { requests: RequestRecord[]; logs: LogRecord[] }

const CAPACITY = 200
const LONGEST = 5000
/** Entries kept of a list: to read through a thousand would hold up the screen that asked for them. */
const MOST_ENTRIES = 100

let records: Records = { requests: [], logs: [] }
const listeners = new Set<() => void>()
let lastId = 0

function change(next: Partial<Records>) {
  records = { ...records, ...next }
  listeners.forEach((listener) => listener())
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const useRecords = () => useSyncExternalStore(subscribe, () => records)
export const getRecords = () => records
export const clearRecords = () => change({ requests: [], logs: [] })

/** What a person may read: secrets starred, and no longer than a screen can draw. */
function readable(value: unknown): string {
  if (value == null) return ''
  if (value instanceof Error) {
    const { stack = String(value), cause } = value
    return maskText(cause ? `${cause}\n${stack}` : stack).slice(0, LONGEST)
  }
  if (typeof value === 'object')
    return JSON.stringify(maskSecrets(value, MOST_ENTRIES), null, 2).slice(0, LONGEST)
  try {
    const parsed: unknown = JSON.parse(String(value))
    if (parsed && typeof parsed === 'object') return readable(parsed)
  } catch {
    // Plain text.
  }
  return maskText(String(value)).slice(0, LONGEST)
}

const ids = new WeakMap<Exchange, number>()

function recordOf(id: number, { request, startedAt, endedAt, reply, failure }: Exchange): RequestRecord {
  const { success } = (readReply(reply?.data) ?? {}) as { success?: boolean }
  const isOver = endedAt !== undefined
  return {
    id,
    time: startedAt,
    method: request.method ?? 'GET',
    url: maskText(request.url),
    sent: readable(request.body),
    status: isOver ? String(reply?.status ?? '失败') : '',
    isFailed: isOver && (!reply || reply.status >= 400 || success === false),
    duration: isOver ? endedAt - startedAt : 0,
    received: readable(reply?.data ?? failure),
  }
}

function keep(exchange: Exchange) {
  const known = ids.get(exchange)
  const record = recordOf(known ?? ++lastId, exchange)
  ids.set(exchange, record.id)
  change({
    requests: known
      ? records.requests.map((other) => (other.id === known ? record : other))
      : [record, ...records.requests].slice(0, CAPACITY),
  })
}

const fresh = new Set<Exchange>()

let reading: ReturnType<typeof afterPaint> | undefined

/** Reads replies only once the last has come and was drawn: doing it at once would hold up the screen that waits for them. */
function keepSoon(exchange: Exchange) {
  fresh.add(exchange)
  clearTimeout(reading)
  reading = afterPaint(() => {
    const exchanges = [...fresh]
    fresh.clear()
    exchanges.forEach(keep)
  })
}

const levels = ['log', 'info', 'warn', 'error'] as const

function captureLogs() {
  for (const level of levels) {
    const write = console[level]
    console[level] = (...values: unknown[]) => {
      write(...values)
      const record = { id: ++lastId, time: Date.now(), level, text: values.map(readable).join(' ') }
      // Not at once: a component may write while it is drawn.
      setTimeout(() => change({ logs: [record, ...records.logs].slice(0, CAPACITY) }))
    }
  }
}

let isCapturing = false

/** Records calls and console output for the rest of the process. */
export function startCapture() {
  if (isCapturing) return
  isCapturing = true
  watchExchanges(keepSoon)
  captureLogs()
}
