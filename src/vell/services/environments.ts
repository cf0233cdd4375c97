import { deployment } from './deployment'
import { storage } from './storage'

export type EnvironmentName = keyof typeof deployment.environments
type Row = (typeof deployment.environments)['dev']

export const configEnvMap: Record<EnvironmentName, Row> = deployment.environments

const isName = (name: unknown): name is EnvironmentName =>
  typeof name === 'string' && Object.hasOwn(configEnvMap, name)

const built = process.env.EXPO_PUBLIC_APP_ENV
const env: EnvironmentName = isName(built) ? built : 'pre'

/** The environment in force. Read its fields at the moment of use: an environment switch changes them. */
export const envConfig = {
  ...configEnvMap[env],
  /** The name that the app was built for; never changes. */
  env,
  isProd: env.startsWith('pre') || env.includes('prod'),
  currentEnv: env,
}

export const API_CHANNEL = 'STORE_FRONT_DESK_APP'
export const SOURCE_TYPE = 'LEAGUE_STORE'
export const APP_CHANNEL_ANDROID = 'unknown'
export const APP_CHANNEL_IOS = 'App Store'
export const H5_ROUTE_BASENAME = 'native'

/** What a web page may ask for, and where it stands in the store or the app record. */
export const H5_BASE_DATA_KEYS = {
  userId: 'userInfo.id',
  userName: 'userInfo.name',
  userExtra: 'userExtra',
  userInfo: 'userInfo',
  permissions: 'permissions',
  version: 'version',
} as const

export async function setH5Url() {
  const url = await storage.getItem<string>('h5Url').catch(() => undefined)
  if (url) envConfig.LEAGUE_WEB_BASE_URL = url
}

/** An unknown name changes nothing, so that the app is never half switched. */
export function setEnv(name?: string | null) {
  if (isName(name) && name !== envConfig.currentEnv) {
    const { MINI_PROGRAM_TYPE, ...row } = configEnvMap[name]
    Object.assign(envConfig, row, { currentEnv: name })
  }
  void setH5Url()
}

async function applyStoredOverride() {
  if (envConfig.isProd) return storage.removeItem('localEnv')
  const name = await storage.getItem<string>('localEnv')
  if (name) setEnv(name)
}

/** Settles when the stored override is in force; a failed read leaves the built environment. */
export const environmentReady = applyStoredOverride().catch(() => undefined)
