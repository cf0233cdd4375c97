import { Apis } from '@/services/apis'
import { mayWrite, type Endpoint } from '@/services/request/endpoint'
import { Caller } from './caller'
import { tellNext } from './business/news/tellNext'
import { Creations } from './creations'
import type { EnvironmentName } from './deployment'
import { Refusal } from './refusal'
import type { Account } from './records/accounts'
import { page } from './store'

/** The list that a query writes as JSON. */
function listIn(text: string): unknown[] | undefined {
  if (!text.startsWith('[')) return undefined
  try {
    const list: unknown = JSON.parse(text)
    return Array.isArray(list) ? list : undefined
  } catch {
    return undefined
  }
}

/** One call, as a handler sees it, with the fields that its endpoint takes. */
export class Call<in Name extends string = never> extends Caller<Name> {
  constructor(
    readonly environment: EnvironmentName,
    readonly request: Request,
    /** The query or the JSON body, whichever the method has. */
    readonly data: { readonly [Field in Name]?: unknown },
    /** The body when it is a bare list. */
    readonly items: unknown[],
    user?: Account,
  ) {
    super(user)
  }

  readonly text = (name: Name) => {
    const value = this.data[name]
    return value == null ? '' : String(value).trim()
  }

  /** A field as a list of texts, whether it came as a list, as a list's JSON in the query, or as one value. */
  texts(name: Name): string[] {
    const value = this.data[name]
    const list = Array.isArray(value) ? value : (listIn(this.text(name)) ?? [this.text(name)])
    return list.map(String).filter(Boolean)
  }

  address(path: string) {
    return new URL(path, this.request.url).href
  }

  /** The page that the call asks for. */
  page<Item>(this: Call<'page' | 'size'>, records: Item[]) {
    return page(records, this.data)
  }
}

export type Handler = (call: Call<string>) => unknown

type Known = { keys: string[]; free: boolean; writes: boolean; handler?: Handler }

const known = new Map<string, Known>()

const lineOf = (method: string, path: string) => `${method.toUpperCase()} ${path}`

const isEndpoint = (value: unknown): value is Endpoint => typeof value === 'function' && 'url' in value

function learn(branch: object, trail: string[]) {
  for (const [name, value] of Object.entries(branch)) {
    const keys = [...trail, name]
    if (isEndpoint(value)) declare(value).keys.push(keys.join('.'))
    else if (value && typeof value === 'object') learn(value, keys)
  }
}

function declare({ method, url, options }: Pick<Endpoint, 'method' | 'url' | 'options'>) {
  const line = lineOf(method, url)
  const entry = known.get(line) ?? {
    keys: [],
    free: options.ignoreToken === true,
    writes: mayWrite({ method, options }),
  }
  known.set(line, entry)
  return entry
}

learn(Apis, [])

/**
 * Answers an endpoint of the catalogue; the reply must be what the app expects there. Endpoints that the
 * app calls beside its catalogue are declared with `request(path, method)` where they are answered.
 */
export function on<Reply, Sent>(
  endpoint: Endpoint<Reply, Sent>,
  handler: (call: Call<keyof Sent & string>) => NoInfer<Reply> | null | Promise<NoInfer<Reply> | null>,
) {
  const entry = declare(endpoint)
  if (entry.handler) throw new Error(`${lineOf(endpoint.method, endpoint.url)} is answered twice`)
  entry.handler = (call) => (entry.writes ? tellNext(call.user, () => handler(call)) : handler(call))
}

/**
 * Answers an endpoint that does what a user has written, once: see `Creations`. What people mean to do twice, as buying or
 * calling somebody, is answered by `on`. Where a form shows as it opens what was added so far, it calls the function that
 * this hands back.
 */
export function onCreate<Reply, Sent>(
  endpoint: Endpoint<Reply, Sent>,
  create: (call: Call<keyof Sent & string>) => NoInfer<Reply> | null,
) {
  const creations = new Creations<NoInfer<Reply> | null>()
  on(endpoint, (call) => creations.add(call.account.id, call.data, () => create(call)))
  return ({ account }: Call) => creations.end(account.id)
}

export function endpointAt(method: string, path: string) {
  const endpoint = known.get(lineOf(method, path))
  if (!endpoint) throw new Refusal(404, `没有这个接口：${lineOf(method, path)}`)
  return endpoint
}

/** Whether a call like "POST /orders" changes nothing: lists are read by POST, too, so that a filter sends no form. */
export const isReading = (line: string) => known.get(line)?.writes === false

/** All handlers, each by its endpoint's method and path. */
export const answered = () =>
  [...known].flatMap(([line, { handler }]): [string, Handler][] => (handler ? [[line, handler]] : []))

/** The catalogue's keys that nobody answers yet. */
export const unanswered = () =>
  [...known.values()].filter(({ handler }) => !handler).flatMap(({ keys }) => keys)
