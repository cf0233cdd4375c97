export interface Progress {
  bytesWritten: number
  /** 0 when the server does not tell. */
  totalBytes: number
}

export interface DownloadRequest {
  url: string
  /** Only its last part is used; without one, the address gives the name. */
  name?: string
  headers?: Record<string, string>
  /** The server has begun to answer. */
  onBegin?: () => void
  /** Every 500 ms, and once at the end. */
  onProgress?: (progress: Progress) => void
  /** The server's words, where its answer is a refusal in place of the file. */
  refusalIn?: (answer: string) => string | undefined
  /** The address must also work after a restart. */
  isKept?: boolean
}

export interface DownloadedFile {
  uri: string
  name: string
}
