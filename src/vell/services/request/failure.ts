import type { HttpReply } from './client'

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
