/** The bucket did not take a file. */
export class StorageFailure extends Error {
  constructor(
    message: string,
    /** The bucket's answer; 0 without one. */
    readonly status: number,
    options?: ErrorOptions,
  ) {
    super(message, options)
    this.name = 'StorageFailure'
  }
}
