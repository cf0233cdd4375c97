import { createHmac } from 'node:crypto'
import type { Send } from './types'
import { uploadWith } from './upload'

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
    return status
  })
  return {
    send,
    upload: () => uploadWith(send, { uri: 'file:///a.pdf', type: 'application/pdf', credentials }),
  }
}

it('signs the upload so that the bucket can check it with the same secret', async () => {
  const { send, upload } = bucket()
  await upload()
  const { url, headers } = send.mock.calls[0]![0]
  const date = headers['x-oss-date']
  const text = `PUT\n\napplication/pdf\n${date}\nx-oss-date:${date}\nx-oss-security-token:token\n/staff/2026/合同.pdf`
  const signature = createHmac('sha1', 'secret').update(text).digest('base64')
  expect(url).toBe('https://storage.example/staff/2026/%E5%90%88%E5%90%8C.pdf')
  expect(headers.Authorization).toBe(`OSS id:${signature}`)
})

it.each([
  ['a lost connection', [0, 500], 3, undefined],
  ['a refusal', [403], 1, '文件存储失败（403）'],
  ['a bucket that stays broken', [500, 502, 0, 503, 200], 4, '文件存储失败（503）'],
  ['no connection at all', [0, 0, 0, 0, 200], 4, '网络拥堵，请检查网络连接'],
])('%s', async (_name, statuses, tries, message) => {
  const { send, upload } = bucket(...statuses)
  if (message) await expect(upload()).rejects.toThrow(message)
  else await upload()
  expect(send).toHaveBeenCalledTimes(tries)
})
