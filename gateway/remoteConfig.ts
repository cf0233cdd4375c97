import { createHash } from 'node:crypto'
import { Hono } from 'hono'
import { sizeLimit } from './sizeLimit'

type Entry = { namespace?: string; group?: string; dataId?: string }

const sorted = (record: object) =>
  Object.fromEntries(Object.entries(record).sort(([one], [other]) => (one < other ? -1 : 1)))

const digest = (value: unknown) => createHash('md5').update(JSON.stringify(value)).digest('hex')

/** What installed apps are told: nothing that differs from the built environment. */
const document = { env: 'prod', qrcodeWhiteList: ['m.quarlo.example/jump/device'] }

/** The configuration centre. It takes no signature and no token, but a digest of the question. */
export const remoteConfig = new Hono().post('/v1/app/config/getConfig', sizeLimit(1), async (context) => {
  const { configs = [], hash } = await context.req.json<{ configs?: Entry[]; hash?: string }>()
  if (hash !== digest(configs.map(sorted))) {
    return context.json({ code: 400, data: null, success: false, desc: '校验失败' })
  }
  const config = { config: document, hash: digest({ config: sorted(document) }) }
  return context.json({
    code: 200,
    data: { configs: configs.map((entry) => ({ ...entry, config })) },
    success: true,
    desc: '',
  })
})
