import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

/** The notch of a voucher's perforation, in the colour of the ground behind it. */
export function IconMaskCorner(props: IconProps) {
  return (
    <Drawing canvas={[12, 6]} look="text-fill-1" {...props}>
      <Path d="M0 6a6 6 0 0 1 12 0z" fill="currentColor" />
    </Drawing>
  )
}
