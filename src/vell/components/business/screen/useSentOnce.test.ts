import { renderHook } from '@testing-library/react-native'
import { RequestFailure } from '@/services/request/failure'
import { useSentOnce } from './useSentOnce'

test('what has arrived without an answer counts as done, unless the user has changed it since', async () => {
  const arrived: string[] = []
  const lostOnTheWay = ['to the server', 'back']
  let isOffline = false
  const send = jest.fn(async (text: string) => {
    if (lostOnTheWay.shift() !== 'to the server') arrived.push(text)
    throw new RequestFailure('网络异常')
  })
  const isDone = async (text: string) => {
    if (isOffline) throw new RequestFailure('网络异常')
    return arrived.includes(text)
  }
  const sendOnce = renderHook(() => useSentOnce(send, isDone)).result.current

  await expect(sendOnce('plan')).rejects.toThrow('网络异常')
  await sendOnce('plan')
  expect(arrived).toEqual(['plan'])

  isOffline = true
  await expect(sendOnce('plan')).rejects.toThrow('网络异常')
  isOffline = false
  await sendOnce('plan')
  await expect(sendOnce('longer plan')).rejects.toThrow('上次提交已成功，之后的修改未提交')
  expect(send).toHaveBeenCalledTimes(2)
})

test('what was answered at last is no reason to keep the next one back', async () => {
  const arrived: string[] = []
  const lost = new RequestFailure('网络异常')
  const send = jest.fn(async (text: string) => void arrived.push(text)).mockRejectedValueOnce(lost)
  const sendOnce = renderHook(() => useSentOnce(send, async (text) => arrived.includes(text))).result.current
  await expect(sendOnce('step')).rejects.toBe(lost)
  await sendOnce('step')
  await sendOnce('step')
  expect(arrived).toEqual(['step', 'step'])
})
