/** A handler throws this to answer with a failure: the app shows `message` to the user. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    desc: string,
    readonly data: unknown = null,
  ) {
    super(desc)
  }
}
