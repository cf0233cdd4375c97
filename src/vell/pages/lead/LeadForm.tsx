import { LeadVisitForm } from '@/pages/visit'
import type { ScreenProps } from '@/services/routes'
import { AccompaniedVisitForm } from './AccompaniedVisitForm'

/** The sales staff record their own visits, a manager those on which he went along. */
export default function LeadForm(props: ScreenProps<'/lead'>) {
  return props.route.params?.role === 'bd' ? (
    <LeadVisitForm {...props} />
  ) : (
    <AccompaniedVisitForm {...props} />
  )
}
