import { Badge } from '@/kit/Badge'

/** Whether a fee is to be claimed from somebody else. */
export const ClaimBadge = ({ claim }: { claim?: boolean | null }) => (
  <Badge size="sm" color="purple">
    {claim === true ? '需要索赔' : '不需要索赔'}
  </Badge>
)
