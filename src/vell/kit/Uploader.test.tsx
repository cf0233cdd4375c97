/*
 * Renders the photo grid, identity card, document list and form row uploaders with the upload
 * service mocked, and checks which buttons they offer and what onChange reports. The value is
 * controlled, so the tests play the parent: after a change they rerender with the new list
 * themselves. Buttons are found by their accessibility labels, which makes the label texts part of
 * what is checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { pickAndStore } from '@/services/upload'
import { isStray, notePress } from './touch/strayPress'
import { Uploader } from './Uploader'

jest.mock('@/services/upload', () => ({ pickAndStore: jest.fn(), notePlace: jest.fn() }))
const upload = jest.mocked(pickAndStore)

const files = ['甲.jpg', '乙.jpg', '丙.jpg'].map((name) => ({ name, url: name, presignedUrl: name }))
const [first, second, third] = files as [(typeof files)[0], (typeof files)[0], (typeof files)[0]]
const names = () =>
  screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel ?? '文字按钮')
/**
 * The async act lets the mocked upload's promise settle, so onChange can be checked right after
 * the press.
 */
const press = (name: string) =>
  act(async () => void fireEvent.press(screen.getAllByRole('button', { name })[0]!))

test.each([
  ['room left', { value: [first], maxFiles: 2 }, ['查看图片', '删除图片', '上传图片']],
  ['full', { value: [first] }, ['查看图片', '删除图片']],
  ['locked', { value: [first], maxFiles: 2, disabled: true }, ['查看图片']],
  ['one to replace', { value: [first], replaceable: true }, ['更换图片']],
  ['no list', { value: null }, ['上传图片']],
])('the photo grid offers what is possible: %s', (_, props, offered) => {
  render(<Uploader.Image {...props} />)
  expect(names()).toEqual(offered)
})

test('photos are added behind the others, within the room that is left', async () => {
  const onChange = jest.fn()
  upload.mockResolvedValueOnce([third])
  render(<Uploader.Image value={[first, second]} maxFiles={3} onChange={onChange} />)
  await press('上传图片')
  // Two of three places are taken, so 3 - 2 = 1 photo is asked for.
  expect(upload).toHaveBeenCalledWith(expect.objectContaining({ maxFiles: 1, sources: ['photo', 'camera'] }))
  expect(onChange).toHaveBeenLastCalledWith({ value: files })
})

/**
 * Shared by both rows and not set back: the 1000 added at a row's end keeps its last tap from
 * pairing with the next row's first.
 */
let now = 0
test.each([
  ['a double tap', 200, 1],
  ['two taps', 400, 2],
])('%s on a delete badge: the next photo moves under the finger', async (_, pause, deleted) => {
  const clock = jest.spyOn(performance, 'now').mockImplementation(() => now)
  const onChange = jest.fn()
  const tap = () => {
    notePress({ time: now, x: 0, y: 0 })
    if (!isStray()) fireEvent.press(screen.getAllByRole('button', { name: '删除图片' })[0]!)
  }
  const { rerender } = render(<Uploader.Image value={files} maxFiles={3} onChange={onChange} />)
  tap()
  expect(onChange).toHaveBeenLastCalledWith({ value: [second, third] })
  // The first badge now belongs to 乙. A tap 200 later must be dropped, leaving one call; a tap 400
  // later deletes again, which makes two.
  rerender(<Uploader.Image value={[second, third]} maxFiles={3} onChange={onChange} />)
  now += pause
  tap()
  expect(onChange).toHaveBeenCalledTimes(deleted)
  now += 1000
  clock.mockRestore()
})

test('each side of an identity card keeps its newest photo beside the other side', async () => {
  const onChange = jest.fn()
  const { rerender } = render(<Uploader.ID value={null} onChange={onChange} />)
  expect(names()).toEqual(['上传身份证人像面', '上传身份证国徽面'])
  rerender(<Uploader.ID value={{ idCardFront: [first], idCardBack: [second] }} onChange={onChange} />)
  upload.mockResolvedValueOnce([third])
  await press('更换身份证人像面')
  // The whole card is reported, so the untouched back side must still be in it.
  expect(onChange).toHaveBeenCalledWith({ value: { idCardFront: [third], idCardBack: [second] } })
})

test('documents: full, or locked, there is nothing to upload or delete', async () => {
  const onChange = jest.fn()
  const { rerender } = render(<Uploader value={[first, second]} maxFiles={2} onChange={onChange} />)
  expect(screen.queryByText('上传文件')).toBeNull()
  await press('删除甲.jpg')
  expect(onChange).toHaveBeenCalledWith({ value: [second] })
  rerender(<Uploader value={[second]} maxFiles={2} onChange={onChange} />)
  screen.getByText('上传文件')
  // One of two places is free here, so it is the lock alone that takes the upload button away.
  rerender(<Uploader disabled value={[second]} maxFiles={2} />)
  expect(names()).toEqual([])
})

test('a form row shows the first photo only', () => {
  const { rerender } = render(<Uploader.FormImage value={[first, second]} />)
  expect(names()).toEqual(['查看图片', '删除图片'])
  rerender(<Uploader.FormImage />)
  screen.getByText('去拍照')
})
