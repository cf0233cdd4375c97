import { sendThrough } from './request/endpoint'
import { withAddresses } from './signedFile'

const photos = [{ url: 'key1', presignedUrl: 'https://a.example/key1?Expires=1' }]

test('the photos of a draft get new addresses, and keep the old ones while the network brings none', async () => {
  sendThrough(async () => ({ fileUrl: 'https://a.example/key1?Expires=2' }))
  expect(await withAddresses(photos)).toEqual([
    { url: 'key1', presignedUrl: 'https://a.example/key1?Expires=2' },
  ])
  jest.useFakeTimers()
  sendThrough(() => new Promise(() => {}))
  const late = withAddresses(photos)
  await jest.advanceTimersByTimeAsync(3000)
  expect(await late).toEqual(photos)
  jest.useRealTimers()
})
