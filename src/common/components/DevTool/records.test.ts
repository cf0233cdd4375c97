import { exchange } from '@/services/request/exchange'
import { getRecords, startCapture } from './records'

test('calls and console lines are recorded without their secrets', async () => {
  jest.spyOn(console, 'warn').mockReturnValue()
  startCapture()
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    if (url === '/down') throw new TypeError('Failed to fetch')
    return new Response('{"success":true,"data":{"access_token":"SECRET1"}}')
  })
  const body = JSON.stringify({ captcha: 'SECRET3', page: 7 })
  await exchange({ url: '/login?token=SECRET2', method: 'POST', body, timeout: 100 })
  await exchange({ url: '/down', timeout: 100 }).catch(() => undefined)
  console.warn('login', { password: 'SECRET4' }, 'Bearer SECRET5')
  await new Promise((resolve) => setTimeout(resolve))

  const text = JSON.stringify(getRecords())
  expect(text).not.toContain('SECRET')
  expect(text).toContain('page')
  const [down, login] = getRecords().requests
  expect([login?.status, login?.isFailed]).toEqual(['200', false])
  expect([down?.status, down?.isFailed]).toEqual(['失败', true])
  expect(getRecords().logs[0]?.level).toBe('warn')
})
