/** `data` is what arrived: a text, a Blob, or the record that was read from a text. */
export type HttpReply = { status: number; headers: Record<string, string>; data: unknown }

/** A failed call: the server's words, its code, and what came with them. */
export class RequestFailure extends Error {
  constructor(
    message: string,
    readonly code?: number | string,
    readonly data?: unknown,
    readonly response?: HttpReply,
  ) {
    super(message)
    this.name = 'RequestFailure'
  }
}

/** The codes by which the server ends a login, with what the user reads unless it has words of its own. */
const ends = new Map([
  [4001, { words: '登陆失效，请重新登录！', duration: 2000 }],
  [4002, { words: '您的账号已在其他地方登录。', duration: 3500 }],
])

export const endOfLogin = (code: unknown, status?: number) =>
  status === 200 ? ends.get(Number(code)) : undefined

export const isLoginEnded = (error: unknown) =>
  error instanceof RequestFailure && endOfLogin(error.code, error.response?.status) !== undefined

/** No connection, or none that lasted. */
export const isUnanswered = (error: unknown) =>
  error instanceof RequestFailure && error.response === undefined

/**
 * The gateway has answered, and said no. Where an earlier answer got lost on the road, that may be because the thing is
 * done already: whoever shows the record should load it anew.
 */
export const isRefused = (error: unknown) =>
  error instanceof RequestFailure && !isLostCall(error) && !isLoginEnded(error)

/** The call never reached the gateway, or found it out of order: another try may do. */
export const isLostCall = (error: unknown) =>
  isUnanswered(error) || (error instanceof RequestFailure && (error.response?.status ?? 0) >= 300)
