import { NO_CONNECTION } from '../noConnection'
import { StorageFailure } from './failure'
import { signedHeaders } from './signature'
import type { Send, Upload } from './types'

const retries = 3
/** Milliseconds without any progress after which a try counts as failed. */
const patience = 30_000

async function attempt({ uri, type, credentials, onProgress }: Upload, send: Send) {
  const { endPoint, bucketName, objectKey } = credentials
  const abort = new AbortController()
  let timer = setTimeout(() => abort.abort(), patience)
  try {
    return await send({
      uri,
      url: encodeURI(`${endPoint.replace(/\/$/, '')}/${bucketName}/${objectKey}`),
      headers: signedHeaders(credentials, type ?? 'application/octet-stream'),
      signal: abort.signal,
      onProgress(sent, total) {
        clearTimeout(timer)
        timer = setTimeout(() => abort.abort(), patience)
        if (total > 0) onProgress?.(Math.min(1, sent / total))
      },
    })
  } catch {
    return 0
  } finally {
    clearTimeout(timer)
  }
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

function failureOf(status: number) {
  if (!status) return NO_CONNECTION
  return status === 413 ? '文件过大' : `文件存储失败（${status}）`
}

/**
 * Tries again when the connection or the bucket fails, not when the bucket refuses. Waits longer each time: a
 * phone between two masts has its network back within seconds.
 */
export async function uploadWith(send: Send, upload: Upload, size: number) {
  if (!size) throw new Error('文件内容为空')
  let status = 0
  for (let count = 0; count <= retries; count++) {
    if (count) await pause(500 * 2 ** (count - 1))
    status = await attempt(upload, send)
    if (status >= 200 && status < 300) return
    if (status >= 400 && status < 500) break
  }
  throw new StorageFailure(failureOf(status), status)
}
