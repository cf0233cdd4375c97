import { fireEvent, render, screen } from '@testing-library/react-native'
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
