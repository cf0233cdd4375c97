import { NO_CONNECTION } from '../noConnection'
import { timeLimit } from '../timeLimit'
import { StorageFailure } from './failure'
import { signedHeaders } from './signature'
import type { Credentials, Send, Upload } from './types'

const retries = 3
/** Milliseconds without any progress after which a try counts as failed. */
const patience = 30_000

/**
 * The storage wants the bucket's name before that of its host. A host that has only a number, or is this machine, can
 * have no such names: there the bucket begins the path.
 */
function addressOf({ endPoint, bucketName, objectKey }: Credentials) {
  const host = endPoint.replace(/^https?:\/\//i, '').replace(/\/+$/, '')
  const isBare = /^(localhost|[\d.]+|\[.+\])([:/]|$)/i.test(host)
  const bucket = isBare ? `${endPoint.replace(/\/+$/, '')}/${bucketName}` : `https://${bucketName}.${host}`
  return `${bucket}/${encodeURI(objectKey)}`
}

async function attempt({ uri, type, credentials, onProgress }: Upload, send: Send) {
  const abort = new AbortController()
  let stopClock = timeLimit(patience, () => abort.abort())
  try {
    return await send({
      uri,
      url: addressOf(credentials),
      headers: signedHeaders(credentials, type ?? 'application/octet-stream'),
      signal: abort.signal,
      onProgress(sent, total) {
        stopClock()
        stopClock = timeLimit(patience, () => abort.abort())
        if (total > 0) onProgress?.(Math.min(1, sent / total))
      },
    })
  } catch {
    return 0
  } finally {
    stopClock()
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
