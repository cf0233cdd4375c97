import { Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

type Props = IconProps & {
  /** The order that the list is in. */
  type?: 'ascend' | 'descend' | ''
}

const rest = 0.3

/** Two carets; the one of the current order stands out. */
export function IconListSort({ type = '', ...props }: Props) {
  return (
    <Drawing size={16} {...props}>
      <Path d="M12 4.5 17 10.5H7z" fill="currentColor" opacity={type === 'ascend' ? 1 : rest} />
      <Path d="M12 19.5 7 13.5h10z" fill="currentColor" opacity={type === 'descend' ? 1 : rest} />
    </Drawing>
  )
}
