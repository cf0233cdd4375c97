import { programOf } from '../program'
import { isSafeLink, schemeOf } from './rules'

export { isSafeLink } from './rules'

/** The link stands in the address as ?link=, percent-encoded. */
export const getInitialLink = async () => new URLSearchParams(location.search).get('link')

/** The window's event "link" brings a link to the running app: new CustomEvent('link', { detail: url }). */
export function onLink(listener: (url: string) => void) {
  const hear = (event: Event) => {
    const url = (event as CustomEvent<unknown>).detail
    if (typeof url === 'string') listener(url)
  }
  window.addEventListener('link', hear)
  return () => window.removeEventListener('link', hear)
}

interface OtherPrograms {
  canOpen(url: string): boolean
  open(url: string): void
}

const others = () => programOf<OtherPrograms>('links')

/** What a browser opens itself. It does not tell which other programs are there. */
const own = ['http', 'https', 'tel', 'sms', 'mailto']

export const canOpen = async (url: string) =>
  isSafeLink(url) && (others()?.canOpen?.(url) ?? (own.includes(schemeOf(url) ?? '') || undefined))

export async function open(url: string) {
  if (!isSafeLink(url)) throw new Error('无法打开该链接')
  const program = others()
  if (program?.open) program.open(url)
  else if (/^https?$/.test(schemeOf(url) ?? '')) window.open(url, '_blank', 'noopener')
  else location.assign(url)
}
