import { unbuilt } from '@/components/unbuilt'

/** What a user may see first; each is a route of its own as well. */
export const roots = {
  staff: unbuilt,
  merchant: unbuilt,
  guide: unbuilt,
  accountException: unbuilt,
}
