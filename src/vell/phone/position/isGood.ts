import type { Reading } from './types'

/** Whether a reading counts at once: sharp within 100 metres, and no older than 15 s. */
export const isGood = ({ coords, timestamp }: Reading) => {
  const accuracy = coords.accuracy ?? 0 // 0 or less: not known
  return accuracy > 0 && accuracy <= 100 && Date.now() - timestamp < 15_000
}
