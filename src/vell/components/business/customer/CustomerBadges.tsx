import { Badge } from '@/kit/Badge'
import { View } from '@/kit/View'
import type { CustomerRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { CustomerKind } from './customerKinds'
import { CreditBadge } from './CreditBadge'

export const isVerified = ({ authStatus }: CustomerRecord) => authStatus === 'VERIFIED'

type Props = { customer: CustomerRecord; kind: CustomerKind }

/** What is known of a customer at a glance. Excavator merchants see only whether his identity is proved. */
export function CustomerBadges({ customer, kind }: Props) {
  const { tags, authStatusDesc, creditRating } = customer
  const isStandard = kind === 'standard'
  const shownTags = isStandard ? listOf(tags) : []
  const grade = isStandard ? creditRating : undefined
  const proof = isVerified(customer) ? authStatusDesc : undefined
  if (!shownTags.length && !proof && !grade) return null
  return (
    <View style="row wrap items-center gap-4">
      {shownTags.map(({ tagId, tagName, tagColor }, index) => (
        <Badge key={tagId ?? index} size="sm" color={tagColor}>
          {tagName}
        </Badge>
      ))}
      {proof ? (
        <Badge size="sm" color="purple">
          {proof}
        </Badge>
      ) : null}
      {grade ? <CreditBadge grade={grade} /> : null}
    </View>
  )
}
