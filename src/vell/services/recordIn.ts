import { isRecord } from './isRecord'
import { readJson } from './readJson'

/** The record that a JSON text holds, or that came as itself; an empty one for whatever is none. */
export function recordIn(json: unknown): Record<string, unknown> {
  try {
    const read: unknown = typeof json === 'string' ? readJson(json) : json
    return isRecord(read) ? read : {}
  } catch {
    return {}
  }
}
