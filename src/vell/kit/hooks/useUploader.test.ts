/*
 * Checks how the hook turns presses into calls of `onChange`, with the picker and storage mocked
 * away. `uploader` renders the hook with `old` as its value and hands back its handlers, which the
 * tests call directly.
 */
import { renderHook } from '@testing-library/react-native'
import { provideNavigation, type AppNavigation } from '@/services/context'
import { pickAndStore } from '@/services/upload'
import { useUploader } from './useUploader'

jest.mock('@/services/upload', () => ({ notePlace: jest.fn(), pickAndStore: jest.fn() }))
const upload = jest.mocked(pickAndStore)

const [old, added] = [{ url: 'old' }, { url: 'new' }]
const onChange = jest.fn()
const uploader = (options: object) =>
  renderHook(() => useUploader({ value: [old], onChange, ...options })).result.current

beforeEach(() => {
  onChange.mockClear()
  upload.mockReset().mockResolvedValue([added])
})

test('new files join the old ones, as many as there is room for', async () => {
  const { isMax, onAddPress, onDeletePress } = uploader({ maxFiles: 3, sources: ['camera'] })
  expect(isMax).toBe(false)
  await onAddPress()
  // Three allowed less the one already there leaves room for 2.
  expect(upload).toHaveBeenCalledWith(expect.objectContaining({ maxFiles: 2, sources: ['camera'] }))
  expect(onChange).toHaveBeenLastCalledWith({ value: [old, added] })
  onDeletePress(0)
  // The mocked `onChange` stores nothing, so the hook still holds `old` alone and deleting index 0
  // leaves an empty list.
  expect(onChange).toHaveBeenLastCalledWith({ value: [] })
  upload.mockRejectedValue(new Error())
  await onAddPress()
  // The two calls are the adding and the deletion; the rejected upload adds none.
  expect(onChange).toHaveBeenCalledTimes(2)
})

test('a press on a file replaces it where that is allowed, and else shows it', async () => {
  const navigate = jest.fn()
  provideNavigation({ navigate } as unknown as AppNavigation)
  await uploader({ replaceable: true }).onFilePress(old)
  expect(onChange).toHaveBeenCalledWith({ value: [added] })
  // `disabled` wins over `replaceable`: the file opens instead.
  await uploader({ replaceable: true, disabled: true }).onFilePress(old)
  expect(navigate).toHaveBeenCalledWith('/file-viewer', { value: [old], downloadDisabled: true })
})
