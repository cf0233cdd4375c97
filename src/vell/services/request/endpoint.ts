/** How the app speaks to an endpoint: one line of the catalogue makes one function. */
export type Method = 'get' | 'post' | 'put' | 'delete' | 'GET' | 'POST' | 'PUT' | 'DELETE'

export type EndpointOptions = {
  /** Show the loading overlay when the call takes longer than 500 ms. */
  showLoading?: boolean
  responseType?: 'json' | 'blob'
  /** Send no Authorization header. */
  ignoreToken?: boolean
  /** Hand back the whole HTTP reply on success. */
  raw?: boolean
  /** Hand back the whole HTTP reply, without looking at the envelope. */
  alwaysRaw?: boolean
  /** The call may change records that a user means to change: it is sent once. Left out, all but GET may. */
  writes?: boolean
}

export type RequestData = object | null | undefined

/** What an endpoint takes. As in the records that people fill in, any field may be missing or null. */
type Sendable<Sent> = { [Name in keyof Sent]?: Sent[Name] | null }

/** Fields that the endpoint doesn't know, also those of a spread or a variable: TypeScript itself looks at literals only. */
export type Strange<Data, Sent> = string extends keyof Data
  ? unknown
  : { [Name in Exclude<keyof Data & string, keyof Sent> as `no field ${Name}`]: never }

export type Endpoint<Reply = unknown, Sent = Record<string, unknown>> = {
  /** Any endpoint may answer with null. */
  <Data extends Sendable<Sent> & Strange<Data, Sent>>(data?: Data | null): Promise<Reply | null>
  readonly url: string
  readonly method: Method
  readonly options: EndpointOptions
}

type Sender = (url: string, method: Method, options: EndpointOptions, data: RequestData) => Promise<unknown>

let sender: Sender = () => Promise.reject(new Error('No request layer has been started'))

/** The request layer registers itself here: the local gateway imports the endpoints, too, but can't load the phone's code. */
export function sendThrough(next: Sender) {
  sender = next
}

export const mayWrite = ({ method, options }: Pick<Endpoint, 'method' | 'options'>) =>
  options.writes ?? method.toLowerCase() !== 'get'

let changes = 0

/** Grows when something may have changed on the server: what was read before may then be stale. */
export const changesSoFar = () => changes

export const noteWriting = () => void changes++

export function request<Reply = unknown, Sent = Record<string, unknown>>(
  url: string,
  method: Method = 'post',
  options: EndpointOptions = {},
): Endpoint<Reply, Sent> {
  const call = async (data?: RequestData) => {
    try {
      return (await sender(url, method, options, data)) as Reply
    } finally {
      if (mayWrite({ method, options })) noteWriting()
    }
  }
  return Object.assign(call, { url, method, options })
}
