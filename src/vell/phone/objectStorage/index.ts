import type { Send, Upload } from './types'
import { putWithRetries } from './upload'

export type { Credentials, Upload } from './types'

const send: Send = async ({ uri, url, headers, signal, onProgress }) => {
  const { File, UploadType } = await import('expo-file-system')
  const task = new File(uri).createUploadTask(url, {
    httpMethod: 'PUT',
    uploadType: UploadType.BINARY_CONTENT,
    // An iPhone's background session would wait for a network without ever failing.
    sessionType: 'foreground',
    headers,
    signal,
    onProgress: ({ bytesSent, totalBytes }) => onProgress(bytesSent, totalBytes),
  })
  const answer = await task.uploadAsync()
  return { status: answer.status, date: answer.headers.date ?? answer.headers.Date }
}

/** Puts one file into the platform's object storage. */
export async function putObject(upload: Upload) {
  const { File } = await import('expo-file-system')
  return putWithRetries(send, upload, new File(upload.uri).size)
}
