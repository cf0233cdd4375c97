import type { Send, Upload } from './types'
import { putWithRetries } from './upload'

export type { Credentials, Upload } from './types'

const read = async (uri: string) => (await fetch(uri)).blob()

/** By the older interface: `fetch` tells nothing of the bytes sent. */
const send: Send = async ({ uri, url, headers, signal, onProgress }) => {
  const file = await read(uri)
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open('PUT', url)
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value))
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total)
    request.onload = () => resolve({ status: request.status })
    request.onerror = request.onabort = () => reject(new Error('no answer'))
    signal.addEventListener('abort', () => request.abort())
    request.send(file)
  })
}

/** Puts one file into the platform's object storage. */
export const putObject = async (upload: Upload) => putWithRetries(send, upload, (await read(upload.uri)).size)
