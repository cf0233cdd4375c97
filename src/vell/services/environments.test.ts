import { configEnvMap, envConfig, environmentReady, setEnv } from './environments'
import { storage } from './storage'

const settled = () => new Promise((resolve) => setTimeout(resolve))

test('a switch takes all of a row but the kind of mini program; an unknown name takes nothing', async () => {
  await environmentReady
  const { MINI_PROGRAM_TYPE, isProd, env } = envConfig
  setEnv('prod')
  const { MINI_PROGRAM_TYPE: other, ...row } = configEnvMap.prod
  expect(envConfig).toEqual({ ...row, MINI_PROGRAM_TYPE, isProd, env, currentEnv: 'prod' })
  expect(other).not.toBe(MINI_PROGRAM_TYPE)
  for (const name of ['nowhere', 'toString', '', null]) setEnv(name)
  expect(envConfig.currentEnv).toBe('prod')
})

test('the web pages of a test come from the stored address, whatever the environment', async () => {
  storage.setItem('h5Url', 'http://127.0.0.1:9/h5')
  setEnv('test2')
  await settled()
  expect(envConfig.LEAGUE_WEB_BASE_URL).toBe('http://127.0.0.1:9/h5')
  expect(envConfig.BASE_URL).toBe(configEnvMap.test2.BASE_URL)
})
