import axios, { AxiosError } from 'axios'
import { getRecords, startCapture } from './records'

test('calls and console lines are recorded without their secrets', async () => {
  jest.spyOn(console, 'warn').mockReturnValue()
  startCapture()
  const answer = { success: true, data: { access_token: 'SECRET1' } }
  axios.defaults.adapter = async (config) => {
    const reply = { config, data: answer, status: 200, statusText: '', headers: {} }
    if (config.url === '/down') throw new AxiosError('Network Error', 'ERR_NETWORK', config)
    return reply
  }
  await axios.post('/login?token=SECRET2', JSON.stringify({ captcha: 'SECRET3', page: 7 }))
  await axios.get('/down').catch(() => undefined)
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
