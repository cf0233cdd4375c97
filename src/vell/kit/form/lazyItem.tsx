import type { ReactNode } from 'react'
import { lazyPart } from '../parts/lazyPart'
import { RetryLink } from '../parts/RetryLink'
import { View } from '../View'

const StandIn = ({ retry }: { retry?: () => void }) => (
  <View style="min-height-24 justify-center">{retry ? <RetryLink onPress={retry} /> : null}</View>
)

/** A form item, or another part of a screen, whose file comes when it is first shown. */
export const lazyItem = <Props extends object>(load: () => Promise<(props: Props) => ReactNode>) =>
  lazyPart(load, StandIn)
