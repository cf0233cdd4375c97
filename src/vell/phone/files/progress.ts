import type { DownloadRequest, Progress } from './types'

const period = 500

/** Thins out the reports of a download, and tells of its begin with the first. */
export function reporter({ onBegin, onProgress }: DownloadRequest) {
  let last: Progress | undefined
  let time = 0
  return {
    report(progress: Progress) {
      if (!last) onBegin?.()
      last = { ...progress, totalBytes: Math.max(0, progress.totalBytes) }
      if (Date.now() - time < period) return
      time = Date.now()
      onProgress?.(last)
    },
    end() {
      if (last) onProgress?.(last)
      else onBegin?.()
    },
  }
}
