import { createHash } from 'node:crypto'
import { apolloConfig } from './apolloConfig'
import { envConfig } from './environments'

jest.mock('@/phone/deviceInfo', () => ({ getAppVersion: async () => '6.1.3' }))

const fetched = jest.spyOn(globalThis, 'fetch')
const md5 = (value: unknown) => createHash('md5').update(JSON.stringify(value)).digest('hex')

const answer = (config: object, extra?: object[], hash = md5({ config, extra })) => {
  const entry = { namespace: 'PLINTH_APP', group: 'DEFAULT_GROUP', dataId: 'CONFIG' }
  const configs = [{ ...entry, config: { config, extra, hash } }]
  return new Response(JSON.stringify({ success: true, data: { configs } }))
}

const defaults = ['m.quarlo.example/jump/device']

test('only the production build asks', async () => {
  const onLoaded = jest.fn()
  await apolloConfig.loadConfig(onLoaded)
  expect(fetched).not.toHaveBeenCalled()
  expect(onLoaded).not.toHaveBeenCalled()
  expect([apolloConfig.getEnv(), apolloConfig.getQrcodeWhiteList()]).toEqual([envConfig.env, defaults])
})

test('undamaged answers count, the values for this version first; the last one serves without a network', async () => {
  Object.assign(envConfig, { env: 'prod' })
  const onLoaded = jest.fn()
  const load = async () => {
    await apolloConfig.loadConfig(onLoaded)
    return [apolloConfig.getEnv(), apolloConfig.getQrcodeWhiteList()]
  }
  fetched.mockResolvedValueOnce(answer({ env: 'pre' }, undefined, 'wrong'))
  expect(await load()).toEqual(['prod', defaults])
  fetched.mockResolvedValueOnce(answer({ env: 'pre', qrcodeWhiteList: [] }))
  expect(await load()).toEqual(['pre', []])
  fetched.mockResolvedValueOnce(
    answer({ env: 'pre' }, [
      { env: 'test', versionName: '6.0' },
      { env: 'pre2', versionName: '6.1.3' },
    ]),
  )
  expect(await load()).toEqual(['pre2', defaults])
  fetched.mockRejectedValueOnce(new Error('timeout'))
  expect(await load()).toEqual(['pre2', defaults])
  expect(onLoaded).toHaveBeenCalledTimes(4)
})
