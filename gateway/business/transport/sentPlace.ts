import { recordIn } from '@/services/recordIn'
import type { Place } from '../../records/places'

/** A place as a form sends it. What it leaves out stays as it was known. */
export const sentPlace = (sent: unknown, known: Place): Place => ({
  ...known,
  ...(recordIn(sent) as Partial<Place>),
})
