import { Badge } from './Badge'
import type { BadgeProps } from './Badge'
import { Button } from './Button'
import { css } from './css'
import { IconCheck } from './icons/IconCheck'
import { Text } from './Text'
import { Touchable } from './Touchable'
import type { TouchableProps } from './Touchable'
import { View } from './View'
import { ChoiceMark } from './ChoiceMark'

export type Appearance = 'default' | 'button' | 'list' | 'card' | 'badge'
export type OptionState = { label: string; checked: boolean; disabled: boolean }

type SelectorOptionProps = Omit<TouchableProps, 'disabled'> &
  OptionState & {
    appearance: Appearance
    multiple: boolean
    iconHidden?: boolean
    color?: string
    size?: string
  }

/** One option of a selector. */
export function SelectorOption({
  appearance,
  multiple,
  label,
  checked,
  disabled,
  iconHidden,
  color,
  size,
  children,
  ...props
}: SelectorOptionProps) {
  const role = multiple ? 'checkbox' : 'radio'
  const press = { role, 'aria-checked': checked, disabled, ...props } as const
  const faded = disabled && 'opacity-0.6'

  if (appearance === 'button') {
    const chosenLook = disabled ? 'border-primary' : 'bg-brand-5'
    return (
      <Button
        size="md"
        throttleTime={0}
        type={checked ? 'secondary' : 'tertiary'}
        {...press}
        // A disabled selector still shows what is chosen.
        textStyle={checked && 'text-primary'}
        style={css('min-height-36', checked ? chosenLook : faded)}
      >
        {label}
      </Button>
    )
  }
  if (appearance === 'badge') {
    return (
      <Touchable hitSlop={8} {...press} style={css(faded)}>
        <Badge type={checked ? 'reverse' : 'hollow'} color={color} size={size as BadgeProps['size']}>
          {label}
        </Badge>
      </Touchable>
    )
  }
  const isMarked = checked && !iconHidden
  if (appearance === 'list') {
    return (
      <Touchable {...press} style={css('row items-center min-height-44', faded)}>
        <View style="flex-1">{children ?? <Text style="text-16">{label}</Text>}</View>
        {isMarked ? <IconCheck width={20} height={20} style={css('text-primary ml-8')} /> : null}
      </Touchable>
    )
  }
  if (appearance === 'card') {
    return (
      <Touchable
        {...press}
        style={css(
          'border-1 rounded-4 min-height-44 justify-center overflow-hidden',
          checked ? 'border-primary bg-brand-5' : 'border-border',
          faded,
        )}
      >
        {children ?? <Text style="text-16 pa-12">{label}</Text>}
        {isMarked ? (
          <View style="absolute top-0 right-0 bg-primary rounded-bottom-left-4">
            <IconCheck width={20} height={20} style={css('text-white')} />
          </View>
        ) : null}
      </Touchable>
    )
  }
  return (
    <Touchable hitSlop={{ top: 10, bottom: 10 }} {...press} style={css('row items-center mr-8', faded)}>
      {iconHidden ? null : <ChoiceMark isChecked={checked} isSquare={multiple} />}
      <Text style={css('text-16', !iconHidden && 'ml-10')}>{label}</Text>
    </Touchable>
  )
}
