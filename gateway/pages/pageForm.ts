import type { MESSAGE_TYPE } from '@/services/bridge/messages'
import { Caller } from '../caller'
import type { Account } from '../records/accounts'
import type { Content } from './layout'

/** What the page does after the gateway has done its part. */
export type Step =
  | {
      type: (typeof MESSAGE_TYPE)[keyof typeof MESSAGE_TYPE]
      data?: unknown
      /** What follows once the app has answered well. */
      then?: Step[]
    }
  /** Goes to another page in the same view. */
  | { type: 'open'; data: string }
  /** Puts an entry into a list that screens and pages share in the app's cache. */
  | { type: 'cacheDevice'; data: { key: string; spuId: string; device: object } }

export type Field = {
  name: string
  label: string
  /** Offered as buttons; the first one is chosen. */
  options?: [value: string, text: string][]
  type?: 'text' | 'number' | 'tel' | 'textarea' | 'photos' | 'fees'
  /** What the kinds of fee are called, and which machine they are for. */
  fees?: { types: Record<string, string>; machine: object }
  value?: string
  isOptional?: boolean
}

export const pathOf = (url: string) => new URL(url).pathname.replace(/^\/\w+\/(league|web\/native)(?=\/)/, '')

/** A person at a page. */
export class Visit extends Caller<string> {
  /** Below the web bases, as the app names it. */
  readonly path: string

  constructor(
    private url: string,
    /** The address's query, and what the app's screen was opened with. */
    readonly params: Record<string, unknown>,
    readonly values: Record<string, unknown>,
    user?: Account,
  ) {
    super(user)
    this.path = pathOf(url)
  }

  address(path: string) {
    const gateway = new URL(path, this.url)
    gateway.port = String(Number(gateway.port) - 1) // the pages stand beside it
    return gateway.href
  }

  param = (name: string) => text(this.params[name])
  readonly text = this.param
  value = (name: string) => text(this.values[name])
  photos = () => (Array.isArray(this.values.photos) ? this.values.photos.map(text) : [])
}

const text = (value: unknown) => (value == null ? '' : String(value))

/** A fact about what the page is for; one without a text is left out. */
export type Row = [label: string, text: string | Content | null | undefined]

export type PageForm = {
  paths: string[]
  title: string
  /** The app shows it as its first screen: nothing leads back. */
  isFirst?: boolean
  /** Whoever presses its buttons here plays a customer or the platform: he is told what follows, as they would tell him. */
  playsOthers?: boolean
  /** What the page is about. */
  about?: (visit: Visit) => Row[]
  fields?: (visit: Visit) => Field[]
  /** The buttons, in the order in which they stand; the first one is the main one. */
  actions?: (visit: Visit) => Record<string, ((visit: Visit) => Step[]) | undefined>
  /** What buttons answer that are no longer there: who presses them has missed the first answer. */
  results?: Record<string, (visit: Visit) => Step[]>
  /** What happens as soon as the page is there. */
  arrival?: (visit: Visit) => Step[]
}

export const back: Step = { type: 'back' }
/** Opens the same page with other parameters, and with the visitor's login, which travels in the address too. */
export const ask = (visit: Visit, question: Record<string, string>): Step => ({
  type: 'open',
  data: `?${new URLSearchParams({ token: visit.param('token'), ...question })}`,
})
export const tell = (key: string, data?: unknown): Step => ({ type: 'eventEmit', data: { key, data } })
