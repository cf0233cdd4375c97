import { deployment } from '../deployment'

/** Where the platform's own pages lie: on these origins, and on these hosts over https. */
export type OwnPages = { origins: string[]; hosts: string[] }

/**
 * JavaScript, the phone and its web view each read addresses in their own way: in "https://own\@other/" one finds the host
 * "own", another one "other". They agree on this plain form only.
 */
const plainForm = /^https?:\/\/[\w.-]+(:\d+)?(?=[/?#]|$)/i

const parse = (address: string) => {
  try {
    return plainForm.test(address) ? new URL(address) : undefined
  } catch {
    return undefined
  }
}

export const originOf = (address: string) => parse(address)?.origin

/** `base` is the web base below which a screen opens its pages. */
export function ownPagesOf(base: string): OwnPages {
  const origin = originOf(base)
  return { origins: origin ? [origin] : [], hosts: deployment.OWN_WEB_HOSTS }
}

/** Compared as parsed parts, never as text: a lookalike may carry the platform's address anywhere in its own. */
export function isOwnPage(address: string, { origins, hosts }: OwnPages) {
  const page = parse(address)
  if (!page) return false
  if (origins.includes(page.origin)) return true
  return (
    page.protocol === 'https:' && hosts.some((host) => page.host === host || page.host.endsWith(`.${host}`))
  )
}
