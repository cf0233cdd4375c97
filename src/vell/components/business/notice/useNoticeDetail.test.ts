import { renderHook, waitFor } from '@testing-library/react-native'
import { useNoticeDetail } from './useNoticeDetail'

test('a notice that is opened again from a row loads anew when the row is further, and only then', async () => {
  const server = { processDesc: '待设备出库' }
  const load = jest.fn(async () => ({ ...server }))
  const { result, rerender } = renderHook(
    (shown: string | undefined) => useNoticeDetail(load, { noticeId: 7, tracking: 'notice', shown }),
    { initialProps: '待设备出库' as string | undefined },
  )
  await waitFor(() => expect(result.current.data).toEqual(server))

  rerender(undefined) // a form leads back
  rerender('待设备出库')
  expect(load).toHaveBeenCalledTimes(1)

  server.processDesc = '待客户确认'
  rerender('待客户确认')
  await waitFor(() => expect(result.current.data).toEqual(server))
  expect(load).toHaveBeenCalledTimes(2)
})
