import { afterPaint } from '@/services/afterPaint'
import { exchange } from '@/services/request/exchange'
import { getRecords, startCapture } from './records'

const reply = (body: string) => async () => new Response(body)
const settle = () => new Promise<void>((resolve) => afterPaint(resolve))

test('calls and console lines are recorded without their secrets, also the calls before the console was there', async () => {
  jest.spyOn(console, 'warn').mockReturnValue()
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(reply('{"success":false}'))
  await exchange({ url: '/first', timeout: 60_000 })
  let answer = (_: Response) => {}
  fetch.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const slow = exchange({ url: '/slow', timeout: 60_000 })
  startCapture()
  await settle()
  expect(getRecords().requests.map(({ url, status }) => [url, status])).toEqual([
    ['/slow', ''],
    ['/first', '200'],
  ])
  answer(new Response('{"success":false}'))
  await slow

  fetch.mockImplementation(reply('{"success":true,"data":{"access_token":"SECRET1"}}'))
  const body = JSON.stringify({ captcha: 'SECRET3', page: 7 })
  await exchange({ url: '/login?token=SECRET2', method: 'POST', body, timeout: 60_000 })
  const reason =
    'Unable to resolve host "quarlo.example" for https://quarlo.example/a?Signature=SECRET6&x=SECRET7'
  fetch.mockRejectedValue(new TypeError(reason))
  await exchange({ url: '/down', timeout: 60_000 }).catch(() => undefined)
  console.warn('login', { password: 'SECRET4' }, 'Bearer SECRET5')
  await settle()

  const text = JSON.stringify(getRecords())
  expect(text).not.toContain('SECRET')
  expect(text).toContain('page')
  expect(getRecords().requests[0]?.received).toContain('Unable to resolve host')
  expect(getRecords().requests.map(({ status, isFailed }) => [status, isFailed])).toEqual([
    ['失败', true],
    ['200', false],
    ['200', true],
    ['200', true],
  ])
  expect(getRecords().logs[0]?.level).toBe('warn')
})
