import { hotUpdate } from '@/phone/hotUpdate'
import { apolloConfig } from '@/services/apolloConfig'
import { setEnv } from '@/services/environments'

export const loadConfiguration = () => apolloConfig.loadConfig(() => apolloConfig.getEnv(setEnv))

/** What comes before everything else, logged in or not. */
export const prepare = () => Promise.all([loadConfiguration(), hotUpdate.appReady()])
