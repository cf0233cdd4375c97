import { NO_CONNECTION } from '../noConnection'
import { reasonOf } from '../reasonOf'
import { sleep } from '../sleep'
import { timeLimit } from '../timeLimit'
import { StorageFailure } from './failure'
import { signedHeaders } from './signature'
import type { Answer, Credentials, Send, Upload } from './types'

const retries = 3
/** Milliseconds without any progress after which a try counts as failed. */
const patience = 30_000
/** The same while none can be seen: until a connection stands, and when the phone has taken over all that is left. */
const longPatience = 75_000
/** Milliseconds by which a clock may be wrong; the bucket itself allows a little more. */
const tolerance = 10 * 60_000

/**
 * The storage's own hosts, which are called after their region, want the bucket's name before theirs. A host that has
 * only a number, or is this machine, can have no such names: there the bucket begins the path. Any other is a domain of
 * the bucket's own.
 */
function bucketOf({ endPoint, bucketName }: Credentials) {
  const host = endPoint.replace(/^https?:\/\//i, '').replace(/\/+$/, '')
  if (/^(localhost|[\d.]+|\[.+\])([:/]|$)/i.test(host)) return `${endPoint.replace(/\/+$/, '')}/${bucketName}`
  return /^oss-([a-z]{2}-|accelerate)/i.test(host) ? `https://${bucketName}.${host}` : `https://${host}`
}

async function attempt(
  { uri, type, credentials, onProgress }: Upload,
  send: Send,
  lag: number,
): Promise<Answer> {
  const abort = new AbortController()
  let stopClock = timeLimit(longPatience, () => abort.abort())
  try {
    return await send({
      uri,
      url: `${bucketOf(credentials)}/${encodeURI(credentials.objectKey)}`,
      headers: signedHeaders(credentials, type ?? 'application/octet-stream', Date.now() + lag),
      signal: abort.signal,
      onProgress(sent, total) {
        stopClock()
        stopClock = timeLimit(sent < total ? patience : longPatience, () => abort.abort())
        if (total > 0) onProgress?.(Math.min(1, sent / total))
      },
    })
  } catch (error) {
    return { status: 0, reason: reasonOf(error) }
  } finally {
    stopClock()
  }
}

/** How far the bucket's clock is ahead, where that may be why it has refused. */
function lagIn({ status, date = '' }: Answer) {
  const lag = Date.parse(date) - Date.now()
  return status === 403 && Math.abs(lag) > tolerance ? lag : 0
}

function failureOf(status: number) {
  if (!status) return NO_CONNECTION
  return status === 413 ? '文件过大' : `服务器异常（${status}）`
}

/**
 * Tries again when the connection or the bucket fails, not when the bucket refuses, unless it does so for the phone's
 * clock. Waits longer each time: a phone between two masts has its network back within seconds.
 */
export async function putWithRetries(send: Send, upload: Upload, size: number) {
  if (!size) throw new Error('文件内容为空')
  let answer: Answer = { status: 0 }
  let lag = 0
  for (let count = 0; count <= retries; count++) {
    if (count) await sleep(500 * 2 ** (count - 1))
    const start = Date.now()
    answer = await attempt(upload, send, lag)
    const { status } = answer
    if (status >= 200 && status < 300) return
    // Nothing gets through a new connection either: the user, whose form is covered meanwhile, decides.
    if (count && !status && Date.now() - start > patience) break
    const found = lag ? 0 : lagIn(answer)
    if (found) lag = found
    else if (status >= 400 && status < 500) break
  }
  throw new StorageFailure(failureOf(answer.status), answer.status, { cause: answer.reason })
}
