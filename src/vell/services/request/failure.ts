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

export const LOGIN_EXPIRED = 4001
export const LOGGED_IN_ELSEWHERE = 4002

/** The server has ended the login, which the request layer tells and sees to. */
export const isLoginEnded = (error: unknown) =>
  error instanceof RequestFailure && (error.code === LOGIN_EXPIRED || error.code === LOGGED_IN_ELSEWHERE)

/** No connection, or none that lasted. */
export const isUnanswered = (error: unknown) =>
  error instanceof RequestFailure && error.response === undefined

/** The call never reached the gateway, or found it out of order: another try may do. */
export const isLostCall = (error: unknown) =>
  isUnanswered(error) || (error instanceof RequestFailure && (error.response?.status ?? 0) >= 300)
