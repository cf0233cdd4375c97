import { act, render, renderHook } from '@testing-library/react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { sendThrough } from '@/services/request/endpoint'
import { usePrepayReminder } from './usePrepayReminder'

const answers: unknown[] = []
sendThrough(async () => {
  const answer = answers.shift()
  if (answer instanceof Error) throw answer
  return answer
})

test('money that has run out is told once, and keeps machines back until it is paid', async () => {
  const overlays = render(<OverlayHost />)
  const owed = { debtCollectionType: 1, expectDate: '2026-03-05' }
  answers.push(owed)
  const { result, rerender } = renderHook(() => usePrepayReminder(7, jest.fn()))
  expect(await overlays.findByText('预付金额不足提醒')).toBeTruthy()
  rerender({})
  expect(overlays.getAllByText('预付金额不足提醒')).toHaveLength(1)

  const blocks = async (answer: unknown) => {
    answers.push(answer)
    let isBlocked: boolean | undefined
    await act(async () => void (isBlocked = await result.current.blocksEntry()))
    return isBlocked
  }
  expect(await blocks(new Error('网络异常'))).toBe(true)
  expect(await blocks(owed)).toBe(true)
  expect(await blocks(null)).toBe(false)
})
