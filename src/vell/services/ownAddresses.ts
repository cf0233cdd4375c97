import { deployment } from './deployment'
import { envConfig } from './environments'

const hostOf = (address: string) => {
  try {
    const { protocol, host } = new URL(address)
    return /^https?:$/.test(protocol) ? host.toLowerCase() : ''
  } catch {
    return ''
  }
}

/** Whether an address leads to the platform's own servers, which alone may see the user's token. */
export function isOwnAddress(address: string) {
  const host = hostOf(address)
  const { BASE_URL, WEB_BASE_URL, LEAGUE_WEB_BASE_URL } = envConfig
  const own = [...deployment.OWN_WEB_HOSTS, ...[BASE_URL, WEB_BASE_URL, LEAGUE_WEB_BASE_URL].map(hostOf)]
  return own.some((name) => name !== '' && (host === name || host.endsWith(`.${name}`)))
}
