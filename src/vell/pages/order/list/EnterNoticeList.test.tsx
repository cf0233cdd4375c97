import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { sleep } from '@/services/sleep'
import { EnterNoticeList } from './EnterNoticeList'

const { enterExitNotice } = Apis.order

test('only the answer for the tab in sight changes numbers, also when its user has been away from it', async () => {
  const answers: Record<string, (total: number) => void> = {}
  jest.spyOn(enterExitNotice, 'todoTabConfig').mockResolvedValue([
    { code: 'OUT', desc: '待出库' },
    { code: 'SIGN', desc: '待确认' },
  ])
  jest.spyOn(enterExitNotice, 'listV2').mockImplementation(
    (query) =>
      new Promise((resolve) => {
        const { todoTab } = query as { todoTab: string }
        answers[todoTab] = (totalElements) =>
          resolve({ records: [{ projectName: `${todoTab}现场` }], totalElements, last: true })
      }),
  )
  const count = jest.spyOn(enterExitNotice, 'todoTabStatistics').mockResolvedValue({})
  const told: number[] = []
  eventEmitter.addListener('refresh:enter-list:count', (change) => void told.push(change.count))

  render(<EnterNoticeList params={{ noticeType: 'ENTER_NOTICE' }} />)
  fireEvent.press(await screen.findByText('待确认'))
  await act(async () => answers.SIGN?.(2))
  await act(async () => answers.OUT?.(9))
  expect(told).toEqual([2])
  await act(() => sleep(60)) // the counts come once the list is drawn
  expect(count).toHaveBeenCalledTimes(1)

  fireEvent.press(screen.getByText('待出库'))
  fireEvent.press(screen.getByText('待确认'))
  fireEvent.press(screen.getByText('待出库'))
  await act(async () => answers.OUT?.(9))
  await screen.findByText('OUT现场')
  expect(told.at(-1)).toBe(9)
})
