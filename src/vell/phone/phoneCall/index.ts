import { open } from '../links'

/** Opens the dialler with the number filled in. */
export const dial = (number: string) =>
  open(`tel:${number.replace(/[^\d+*#,;]/g, '').replaceAll('#', '%23')}`)
