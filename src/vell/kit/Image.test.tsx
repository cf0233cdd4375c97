import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { queries } from './hooks/queries'
import { Image } from './Image'

test('a picture that failed is tried again once its record is loaded anew', () => {
  const record = { presignedUrl: 'https://a.example/1.jpg' }
  const standIn = 7
  const picture = () => screen.getByLabelText('现场')
  const show = (source: typeof record) => (
    <Image source={source} defaultSource={standIn} aria-label="现场" accessible />
  )
  const { rerender } = render(show(record))
  const own = picture().props.source
  fireEvent(picture(), 'error', { nativeEvent: { error: '超时' } })
  const failed = picture().props.source
  expect(failed).not.toEqual(own)
  rerender(show(record))
  expect(picture().props.source).toEqual(failed)
  rerender(show({ ...record }))
  expect(picture().props.source).toEqual(own)
})

test('a picture known by its address alone is tried again once the network brings anything', async () => {
  render(<Image source="https://a.example/1.jpg" aria-label="现场" accessible />)
  const picture = () => screen.getByLabelText('现场')
  const own = picture().props.source
  fireEvent(picture(), 'error', { nativeEvent: { error: '超时' } })
  expect(picture().props.source).not.toEqual(own)
  const load = (queryFn: () => Promise<unknown>) =>
    act(() => queries.fetchQuery({ queryKey: [queryFn], queryFn }).catch(() => undefined))
  await load(() => Promise.reject(new Error()))
  expect(picture().props.source).not.toEqual(own)
  await load(async () => [])
  expect(picture().props.source).toEqual(own)
})

test.each([
  ['https://a.example/1.jpg?Expires=17&OSSAccessKeyId=id&Signature=a%2Fb', 'https://a.example/1.jpg'],
  ['https://a.example/1.jpg?x-oss-expires=9&x-oss-signature=ab', 'https://a.example/1.jpg'],
  ['https://a.example/code?text=7&Expires=17&Signature=ab', 'https://a.example/code?text=7'],
])('the phone finds the picture of %s anew under %s', (address, cacheKey) => {
  render(<Image source={{ presignedUrl: address }} aria-label="现场" accessible />)
  expect(screen.getByLabelText('现场').props.source).toEqual([{ uri: address, cacheKey }])
})

test('who hears a picture’s button hears how many it opens', () => {
  const files = [{ presignedUrl: 'https://a.example/1.jpg' }, null, null]
  const { rerender } = render(<Image source={files[0]} sourceSet={files} />)
  screen.getByRole('button', { name: '查看图片 共3张' })
  rerender(<Image source={files[0]} zoomable />)
  screen.getByRole('button', { name: '查看图片' })
})
