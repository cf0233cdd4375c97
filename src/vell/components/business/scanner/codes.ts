import { encoder } from '@/services/encoder'

const own = 'OV:D/'

/** What to ask the server for a scanned text; nothing when the code is none of the platform's. */
export function contentOf(text: string, sites: readonly string[]) {
  if (text.startsWith(own)) return text
  return sites.some((site) => text.includes(site)) ? encoder.encode(text) : undefined
}

export const contentOfTyped = (number: string) => own + number
