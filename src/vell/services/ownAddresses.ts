import { loadableAddress } from '@/phone/links/loadableAddress'
import { isOwnPage, ownPagesOf } from './bridge/ownPages'
import { envConfig } from './environments'

/** Whether an address leads to the platform's own servers, which alone may see the user's token. */
export const isOwnAddress = (address: string) =>
  [envConfig.BASE_URL, envConfig.WEB_BASE_URL, envConfig.LEAGUE_WEB_BASE_URL].some((base) =>
    isOwnPage(loadableAddress(address), ownPagesOf(base)),
  )
