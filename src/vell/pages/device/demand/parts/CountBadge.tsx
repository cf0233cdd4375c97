import { Badge } from '@/kit/Badge'

/** How many machines are chosen, at the corner of a button. */
export const CountBadge = ({ count }: { count: number }) =>
  count ? (
    <Badge floating size="xs" shape="round" color="red" type="reverse" textStyle="text-center min-width-8">
      {count}
    </Badge>
  ) : null
