import { css } from '@/kit/css'
import { IconChevronDown } from '@/kit/icons/IconChevronDown'
import { Text } from '@/kit/Text'
import { useLargeTexts } from '@/kit/TextSize'
import { Touchable } from '@/kit/Touchable'
import type { TouchableProps } from '@/kit/Touchable'
import type { IconComponent } from '@/services/overlays'

type Props = TouchableProps & {
  Icon?: IconComponent
  label?: string | null
  /** Its panel is open. */
  active?: boolean
  hasSelected?: boolean
  /** Criteria are set in its panel that the button does not name. */
  innerSelected?: boolean
}

export function FilterButton(props: Props) {
  const { Icon = IconChevronDown, label, active, hasSelected, innerSelected, style, ...touchProps } = props
  const tint = touchProps.disabled ? 'text-3' : innerSelected ? 'text-primary' : 'text-1'
  const isLarge = useLargeTexts()
  const isStrong = active || hasSelected || innerSelected
  return (
    <Touchable
      aria-expanded={Boolean(active)}
      throttleTime={300} // the second half of a double tap would close the panel again
      {...touchProps}
      style={css('row items-center justify-center height-44 ph-4', isLarge ? 'flex-auto' : 'flex-1', style)}
    >
      <Text numberOfLines={1} style={css('text-14', { flexShrink: 1 }, tint, isStrong && 'text-500')}>
        {label}
      </Text>
      <Icon
        width={12}
        height={12}
        style={css('ml-4', tint, active && { transform: [{ rotate: '180deg' }] })}
      />
    </Touchable>
  )
}
