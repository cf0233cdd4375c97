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
