import type { ReactNode } from 'react'
import { lazyPart } from '../lazyPart'
import { RetryLink } from '../RetryLink'
import { View } from '../View'

const StandIn = ({ retry }: { retry?: () => void }) => (
  <View style="min-height-24 justify-center">{retry ? <RetryLink onPress={retry} /> : null}</View>
)

const items: { fetch: () => Promise<unknown> }[] = []

/**
 * Loads the code of all form items before a form needs it: else fields would appear under the user's thumb. One by one, so
 * that screens that he opens meanwhile go first, and the phone doesn't freeze.
 */
export const fetchItems = () =>
  items.forEach(({ fetch }, index) => setTimeout(() => void fetch().catch(() => undefined), index * 50))

/** A form item, or another part of a screen, whose file comes when it is first shown. */
export function lazyItem<Props extends object>(load: () => Promise<(props: Props) => ReactNode>) {
  const item = lazyPart(load, StandIn)
  items.push(item)
  return item
}
