/** Given by the server for one object. */
export interface Credentials {
  sessionToken: string
  tmpSecretId: string
  tmpSecretKey: string
  endPoint: string
  bucketName: string
  objectKey: string
}

export interface Upload {
  /** The file on this device. */
  uri: string
  /** Its media type; the bucket shows the file as such. */
  type?: string
  credentials: Credentials
  /** 0 to 1. */
  onProgress?: (share: number) => void
}

export interface Transfer {
  uri: string
  url: string
  headers: Record<string, string>
  signal: AbortSignal
  onProgress: (sent: number, total: number) => void
}

export interface Answer {
  status: number
  /** When it was given, by the bucket's clock; a browser keeps that to itself. */
  date?: string
  /** Why there was none. */
  reason?: string
}

/** Fails when no answer comes. */
export type Send = (transfer: Transfer) => Promise<Answer>
