import { Card } from '@/kit/Card'
import type { CardProps } from '@/kit/Card'
import { Row } from '@/kit/Row'

type ActionRow = { label: string; onPress: () => unknown }

/** A menu: one row for each action. */
export const ActionsCard = ({ actions, ...props }: CardProps & { actions: readonly ActionRow[] }) => (
  <Card {...props} type="rows">
    {actions.map(({ label, onPress }) => (
      <Row key={label} label={label} onPress={onPress} />
    ))}
  </Card>
)
