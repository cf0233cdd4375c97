import { getAppVersion } from '@/phone/deviceInfo'
import { deployment } from './deployment'
import { envConfig } from './environments'
import { exchange } from './request/exchange'
import { storage } from './storage'

type Values = { env?: string; qrcodeWhiteList?: string[] }
type Document = { config?: Values; extra?: (Values & { versionName?: string })[]; hash?: string }
type Entry = { namespace: string; group: string; dataId: string }
type Item = Partial<Entry> & { config?: Document }
type Answer = { configs?: Item[] } | null

const entry: Entry = { namespace: 'PLINTH_APP', group: 'DEFAULT_GROUP', dataId: 'CONFIG' }
const CACHE_KEY = 'apollo_config'

const headers = {
  Accept: '*/*',
  'Content-Type': 'application/json',
  'Accept-Language': 'zh-CN,zh-TW;q=0.9,zh;q=0.8,en;q=0.7,en-US;q=0.6',
}

let held: Document | undefined
let appVersion = ''

const sortKeys = (record: object) =>
  Object.fromEntries(Object.entries(record).sort(([one], [other]) => (one < other ? -1 : 1)))

async function digest(value: unknown) {
  const [{ md5 }, { bytesToHex, utf8ToBytes }] = await Promise.all([
    import('@noble/hashes/legacy.js'),
    import('@noble/hashes/utils.js'),
  ])
  return bytesToHex(md5(utf8ToBytes(JSON.stringify(value))))
}

async function isComplete({ config, extra, hash }: Document) {
  if (!config || !hash) return false
  return hash === (await digest({ config: sortKeys(config), extra: extra?.map(sortKeys) }))
}

/** Takes over an answer that gives exactly what was asked for, undamaged. */
async function accept(answer: Answer | undefined) {
  const items = answer?.configs?.filter(
    ({ namespace, group, dataId }) =>
      namespace === entry.namespace && group === entry.group && dataId === entry.dataId,
  )
  const document = items?.length === 1 ? items[0]?.config : undefined
  if (document && (await isComplete(document))) held = document
}

async function ask() {
  const configs = [entry]
  const body = { timestamp: Date.now(), configs, hash: await digest(configs.map(sortKeys)) }
  const url = `${deployment.REMOTE_CONFIG_URL}/v1/app/config/getConfig`
  const reply = await exchange({ url, method: 'POST', headers, body: JSON.stringify(body), timeout: 1000 })
  if (reply.status !== 200) throw new Error(`The configuration service answered ${reply.status}`)
  return JSON.parse(String(reply.data)) as { success?: boolean; data?: Answer } | null
}

async function load() {
  appVersion = await getAppVersion()
  const reply = await ask().catch(() => undefined)
  if (reply === undefined) return accept(await storage.getItem<Answer>(CACHE_KEY))
  if (reply?.success !== true) return
  storage.setItem(CACHE_KEY, reply.data)
  await accept(reply.data)
}

/** The values for this version of the app, or those for all. */
const values = (): Values =>
  held?.extra?.find(({ versionName }) => versionName === appVersion) ?? held?.config ?? {}

/** What the platform can change in installed apps without a release. Only the "prod" build asks for it. */
export const apolloConfig = {
  /** Never fails, since the app's start waits for it: what can't be loaded stays as it was. */
  async loadConfig(onLoaded?: () => void) {
    if (envConfig.env !== 'prod') return
    const ignore = () => undefined
    await load().catch(ignore).then(onLoaded).catch(ignore)
  },

  /** The name of the environment that this version is to talk to. */
  getEnv(receive?: (name: string) => void) {
    const name = values().env || envConfig.env
    receive?.(name)
    return name
  },

  /** A scanned text that contains one of these is taken for a device's code. */
  getQrcodeWhiteList(receive?: (texts: string[]) => void) {
    const texts = values().qrcodeWhiteList ?? deployment.DEVICE_CODE_SITES
    receive?.(texts)
    return texts
  },
}
