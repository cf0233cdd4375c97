import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

/** A ribbon that a short white text is written over. */
export function IconLabel(props: IconProps) {
  return (
    <Drawing canvas={[44, 18]} look="text-warning" preserveAspectRatio="none" {...props}>
      <Path d="M4 0h40l-5 9 5 9H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4z" fill="currentColor" />
    </Drawing>
  )
}
