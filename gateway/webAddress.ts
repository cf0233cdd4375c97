import { deploymentOn } from './deployment'
import type { Call } from './endpoints'

/** The full address of one of the platform's web pages, which stand on a port of their own. */
export function webAddress(call: Call, path: string) {
  const { port } = new URL(call.request.url)
  return deploymentOn(Number(port)).environments[call.environment].LEAGUE_WEB_BASE_URL + path
}
