import { Rect } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

/** The bar in front of a section's title. */
export function IconTitle(props: IconProps) {
  return (
    <Drawing canvas={[4, 16]} look="text-primary" {...props}>
      <Rect width={4} height={16} rx={2} fill="currentColor" />
    </Drawing>
  )
}
