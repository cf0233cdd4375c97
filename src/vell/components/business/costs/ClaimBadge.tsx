import { Badge } from '@/kit/Badge'

/** Whether somebody else is to pay for it. */
export const ClaimBadge = ({ claim }: { claim?: boolean | null }) => (
  <Badge size="sm" color="purple">
    {claim === true ? '需要索赔' : '不需要索赔'}
  </Badge>
)
