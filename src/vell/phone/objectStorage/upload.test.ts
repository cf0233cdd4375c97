import { createHmac } from 'node:crypto'
import { sleep } from '../sleep'
import type { Send } from './types'
import { putWithRetries } from './upload'

const credentials = {
  sessionToken: 'token',
  tmpSecretId: 'id',
  tmpSecretKey: 'secret',
  endPoint: 'https://storage.example/',
  bucketName: 'staff',
  objectKey: '2026/合同.pdf',
}

/** A bucket that answers with these statuses in turn; 0 is a lost connection. */
function bucket(...statuses: number[]) {
  const send = jest.fn<ReturnType<Send>, Parameters<Send>>(async () => {
    const status = statuses.shift() ?? 200
    if (!status) throw new Error('lost')
    return { status }
  })
  return {
    send,
    upload: (size = 9, endPoint = credentials.endPoint) =>
      putWithRetries(
        send,
        { uri: 'file:///a.pdf', type: 'application/pdf', credentials: { ...credentials, endPoint } },
        size,
      ),
  }
}

it('signs the upload so that the bucket can check it with the same secret', async () => {
  const { send, upload } = bucket()
  await upload()
  const { headers } = send.mock.calls[0]![0]
  const date = headers['x-oss-date']
  const text = `PUT\n\napplication/pdf\n${date}\nx-oss-date:${date}\nx-oss-security-token:token\n/staff/2026/合同.pdf`
  const signature = createHmac('sha1', 'secret').update(text).digest('base64')
  expect(headers.Authorization).toBe(`OSS id:${signature}`)
})

it.each([
  ['https://oss-cn-hangzhou.example/', 'https://staff.oss-cn-hangzhou.example'],
  ['http://oss-cn-hangzhou.example', 'https://staff.oss-cn-hangzhou.example'],
  ['oss-cn-hangzhou.example', 'https://staff.oss-cn-hangzhou.example'],
  ['http://127.0.0.1:4310/dev/storage', 'http://127.0.0.1:4310/dev/storage/staff'],
  ['http://localhost:4310/storage/', 'http://localhost:4310/storage/staff'],
  ['http://[::1]/storage', 'http://[::1]/storage/staff'],
  ['https://photos.example/', 'https://photos.example'],
])('to %s it sends below %s', async (endPoint, bucketAddress) => {
  const { send, upload } = bucket()
  await upload(9, endPoint)
  expect(send.mock.calls[0]![0].url).toBe(`${bucketAddress}/2026/%E5%90%88%E5%90%8C.pdf`)
})

it('signs once more by the clock of the bucket when the phone goes wrong', async () => {
  jest.useFakeTimers()
  const date = new Date(Date.now() + 3_600_000).toUTCString()
  const { send, upload } = bucket(403)
  send.mockResolvedValueOnce({ status: 403, date })
  const done = upload().catch(() => 'refused')
  await jest.advanceTimersByTimeAsync(500)
  expect(await done).toBe('refused')
  const signed = send.mock.calls.map(([{ headers }]) => Date.parse(headers['x-oss-date'] ?? ''))
  expect(signed.map((time) => time > Date.now() + 3_500_000)).toEqual([false, true])
  jest.useRealTimers()
})

it('waits for a slow line: until it stands, and until all that the phone has taken over is through', async () => {
  jest.useFakeTimers()
  const { send, upload } = bucket()
  send.mockImplementation(async ({ onProgress, signal }) => {
    await sleep(70_000)
    onProgress(9, 9)
    await sleep(70_000)
    return { status: signal.aborted ? 0 : 200 }
  })
  const done = upload()
  await jest.advanceTimersByTimeAsync(140_000)
  await done
  expect(send).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})

it('gives up after two minutes where nothing gets through', async () => {
  jest.useFakeTimers()
  const { send, upload } = bucket()
  send.mockImplementation(async () => {
    await sleep(60_000) // after which phones themselves end such a call
    throw new Error('timeout')
  })
  const outcome = jest.fn()
  upload().catch(outcome)
  await jest.advanceTimersByTimeAsync(125_000)
  expect(outcome).toHaveBeenCalledWith(expect.objectContaining({ cause: 'Error: timeout' }))
  jest.useRealTimers()
})

it('hears an answer that has waited while the phone slept', async () => {
  jest.useFakeTimers()
  const { send, upload } = bucket()
  let answer = (_status: number) => {}
  send.mockImplementation(({ signal }) => {
    const reply = new Promise<{ status: number }>((resolve) => (answer = (status) => resolve({ status })))
    return signal.aborted ? Promise.reject(new Error()) : reply
  })
  const done = upload()
  const isAborted = () => send.mock.calls[0]![0].signal.aborted
  jest.setSystemTime(Date.now() + 3_600_000)
  await jest.advanceTimersByTimeAsync(75_000)
  expect(isAborted()).toBe(false)
  answer(200)
  await done
  expect(send).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})

it.each([
  ['a lost connection', [0, 500], 3, undefined],
  ['a refusal', [403], 1, '服务器异常（403）'],
  ['a file that is too large', [413], 1, '文件过大'],
  ['a bucket that stays broken', [500, 502, 0, 503, 200], 4, '服务器异常（503）'],
  ['no connection at all', [0, 0, 0, 0, 200], 4, '网络拥堵，请检查网络连接'],
])('%s', async (_name, statuses, tries, message) => {
  jest.useFakeTimers()
  const { send, upload } = bucket(...statuses)
  const result = upload().then(
    () => undefined,
    (error: Error) => error.message,
  )
  await jest.advanceTimersByTimeAsync(10_000)
  expect(await result).toBe(message)
  expect(send).toHaveBeenCalledTimes(tries)
  jest.useRealTimers()
})

it('sends no file without content', async () => {
  const { send, upload } = bucket()
  await expect(upload(0)).rejects.toThrow('文件内容为空')
  expect(send).not.toHaveBeenCalled()
})
