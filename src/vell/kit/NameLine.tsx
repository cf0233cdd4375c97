import type { NameLineProps } from './shared/NameLineProps'
import { Text } from './Text'

/** A record's name on one line. Long ones give way in their middle: what tells them apart is often their end. */
export const NameLine = ({ children, ...props }: NameLineProps) => (
  <Text {...props} numberOfLines={1} ellipsizeMode="middle">
    {children}
  </Text>
)
