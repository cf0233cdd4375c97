import { createHmac } from 'node:crypto'
import { gateway } from '../gateway'
import { grantUpload, signedLink } from './storage'

type Grant = ReturnType<typeof grantUpload>

function upload(
  grant: Grant,
  path: string,
  secret: string = grant.tmpSecretKey,
  sent: object = { body: 'picture' },
  size = 7,
) {
  const date = new Date().toUTCString()
  const text = [
    'PUT',
    '',
    'image/png',
    date,
    `x-oss-date:${date}`,
    `x-oss-security-token:${grant.sessionToken}`,
    path,
  ]
  const sign = createHmac('sha1', secret).update(text.join('\n')).digest('base64')
  return gateway.request(`http://127.0.0.1/storage${path}`, {
    method: 'PUT',
    ...sent,
    headers: {
      'Content-Length': String(size),
      'Content-Type': 'image/png',
      'x-oss-date': date,
      'x-oss-security-token': grant.sessionToken,
      Authorization: `OSS ${grant.tmpSecretId}:${sign}`,
    },
  })
}

test('a file goes up with the credentials made for it and is shown by a signed link', async () => {
  const grant = grantUpload('png')
  const path = `/${grant.bucketName}/${grant.objectKey}`
  expect((await upload(grant, path, 'guessed')).status).toBe(403)
  expect((await upload(grant, `${path}.other`)).status).toBe(403)
  expect((await upload(grant, path)).status).toBe(200)

  const shown = await gateway.request(`http://127.0.0.1${signedLink(grant.objectKey)}`)
  expect([shown.headers.get('content-type'), await shown.text()]).toEqual(['image/png', 'picture'])
  expect((await gateway.request(`http://127.0.0.1/storage${path}`)).status).toBe(403)
})

test('a file that is too large is taken whole before it is refused, so that the browser hears why', async () => {
  const grant = grantUpload('pdf')
  const parts = ['%PDF', 'much', 'more']
  const body = new ReadableStream({
    pull: (line) => (parts.length ? line.enqueue(Buffer.from(parts.shift() ?? '')) : line.close()),
  })
  const path = `/${grant.bucketName}/${grant.objectKey}`
  const reply = await upload(grant, path, grant.tmpSecretKey, { body, duplex: 'half' }, 60 * 1024 * 1024)
  expect([reply.status, parts]).toEqual([413, []])
})
