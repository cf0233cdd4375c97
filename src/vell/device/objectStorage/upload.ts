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

/** Tries again when the connection or the bucket fails, not when the bucket refuses. */
export async function uploadWith(send: Send, upload: Upload) {
  let status = 0
  for (let count = 0; count <= retries; count++) {
    status = await attempt(upload, send)
    if (status >= 200 && status < 300) return
    if (status >= 400 && status < 500) break
  }
  throw new Error(status ? `文件存储失败（${status}）` : '网络拥堵，请检查网络连接')
}
