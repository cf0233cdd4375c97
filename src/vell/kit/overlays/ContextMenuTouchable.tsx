import { Touchable } from '@/kit/Touchable'
import type { TouchableProps } from '@/kit/Touchable'

const reach = { top: 5, right: 5, bottom: 5, left: 5 }

/** Only what answers a press gets a box of its own. */
export function ContextMenuTouchable({ onPress, hitSlop, children, ...props }: TouchableProps) {
  if (!onPress) return children
  const margins = typeof hitSlop === 'object' ? { ...reach, ...hitSlop } : (hitSlop ?? reach)
  return (
    <Touchable {...props} hitSlop={margins} onPress={onPress}>
      {children}
    </Touchable>
  )
}
