import { open } from '../links'

/** Opens the dialler with the number filled in. */
export function dial(number: string | number) {
  const keys = String(number).replace(/[^\d+*#,;]/g, '')
  return open(`tel:${keys.replaceAll('#', '%23')}`)
}
