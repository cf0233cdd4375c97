import { readJson } from '@/services/readJson'
import { sentFields } from './sent'

/** What a server may replace of a form: the handlers are the app's own, no text of a server is run. */
const handlers = ['onLoad', 'onValuesChange']

function parse(text: string) {
  try {
    return readJson(text)
  } catch (error) {
    if (__DEV__) console.warn('Unreadable form description', error)
    return null
  }
}

/**
 * The description for a `DataForm`: each key of the server's `schemaConfig`, a JSON text, takes the place of
 * the built-in one. A `fields` list replaces the whole list.
 */
export function describeForm<Description extends object>(
  builtIn: Description,
  schemaConfig: unknown,
): Description {
  const sent = typeof schemaConfig === 'string' ? parse(schemaConfig) : schemaConfig
  if (typeof sent !== 'object' || sent === null) return builtIn
  const usable = Object.entries(sent)
    .filter(([key, value]) => value !== null && !handlers.includes(key))
    .map(([key, value]) => [key, key === 'fields' ? sentFields(value) : value])
  return { ...builtIn, ...Object.fromEntries(usable) }
}
