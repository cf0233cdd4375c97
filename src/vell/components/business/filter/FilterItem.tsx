import { css } from '@/kit/css'
import { IconCheck } from '@/kit/icons/IconCheck'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { TouchableProps } from '@/kit/Touchable'

type Props = TouchableProps & {
  label?: string | null
  /** Its children show in the next column. */
  active?: boolean
  /** Something under it is chosen. */
  selected?: boolean
  checked?: boolean
  multiple?: boolean
}

export function FilterItem({ label, active, selected, checked, multiple, style, ...props }: Props) {
  const Mark = checked && multiple ? IconCheckCircleFilled : IconCheck
  return (
    <Touchable
      {...props}
      style={css('row items-center min-height-50 ph-12 pv-6', active && 'bg-white', style)}
    >
      <Text numberOfLines={3} style={css('flex-1 text-16 line-height-22', active && 'text-primary text-500')}>
        {label}
      </Text>
      {checked || selected ? <Mark width={18} height={18} style={css('ml-4 text-primary')} /> : null}
    </Touchable>
  )
}
