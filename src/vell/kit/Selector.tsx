import { useImperativeHandle } from 'react'
import type { ReactNode, Ref } from 'react'
import { Toast } from '@/services/overlays'
import { css } from './css'
import type { StylePart } from './css'
import { isSameValue } from './shared/isSameValue'
import { read, readText } from './shared/read'
import { RetryLink } from './RetryLink'
import { SelectorOption } from './SelectorOption'
import type { Appearance, OptionState } from './SelectorOption'
import { useOptions } from './hooks/useOptions'
import type { OptionsRequest } from './hooks/useOptions'
import { quietHandle } from './shared/quietHandle'
import type { QuietHandle } from './shared/quietHandle'
import { Skeleton } from './Skeleton'
import type { TouchableProps } from './Touchable'
import { View } from './View'

type Replaced = 'ref' | 'style' | 'children' | 'onPress' | 'disabled'

export type SelectorProps<Item extends object, Value = unknown> = Omit<TouchableProps, Replaced> & {
  ref?: Ref<QuietHandle>
  options?: readonly Item[] | null
  /** Loads the options instead; again whenever it is another function. */
  request?: OptionsRequest<Item>
  /** Of options, as far as they can be told: they keep their place while the first ones load. */
  expectedRows?: number
  /** The chosen value; a list of them where several may be chosen. */
  value?: Value | null
  /** Several may be chosen; a `max` above 1 says so too. */
  multiple?: boolean
  /** The fewest and the most of several that stay chosen. */
  min?: number
  max?: number
  appearance?: Appearance
  labelKey?: string
  valueKey?: string
  disabled?: boolean
  /** Shown, but not to be chosen. */
  disabledValues?: readonly unknown[] | null
  /** Shares the width evenly; else every option is as wide as its label. */
  columns?: number
  /** The room between two options of a row. */
  gutter?: number
  /** Without the marks of what is chosen. */
  iconHidden?: boolean
  /** Colour and size of badges. */
  color?: string
  size?: string
  /** The content of an option, for "list" and "card". */
  children?: (option: OptionState & { item: Item; index: number }) => ReactNode
  itemStyle?: StylePart
  style?: StylePart
  onChange?: (change: { value: Value; label: string; data: Item; item: Item }) => void
}

/** One choice or several among options. It shows what its owner hands back; one choice is never taken back. */
export function Selector<Item extends object, Value = unknown>({
  ref,
  options,
  request,
  expectedRows = 1,
  value,
  multiple: isMultiple = false,
  min = 0,
  max,
  appearance = 'default',
  labelKey = 'label',
  valueKey = 'value',
  disabled = false,
  disabledValues,
  columns,
  gutter = 8,
  children,
  itemStyle,
  style,
  onChange,
  'aria-label': label,
  ...props
}: SelectorProps<Item, Value>) {
  const multiple = isMultiple || (max !== undefined && max > 1)
  const { shown: offered, last, phase, retry } = useOptions(options, request)
  // While other options load, the last ones stay in sight, so that nothing below moves. They can't be chosen.
  const isLoading = phase === 'loading' && !offered.length
  const shown = isLoading ? last : offered
  useImperativeHandle(ref, () => quietHandle)

  const isOffered = (held: unknown) => shown.some((item) => isSameValue(held, read(item, valueKey)))
  // A tick on an option that is no longer offered can't be taken off: so it doesn't count, and the next change drops it.
  const chosen: unknown[] = multiple
    ? [value ?? []].flat().filter(isOffered)
    : value === undefined
      ? []
      : [value]

  const choose = (item: Item) => {
    if (isLoading) return
    const pressed = read(item, valueKey)
    const rest = chosen.filter((other) => !isSameValue(other, pressed))
    const isChosen = rest.length < chosen.length
    if (multiple && isChosen && rest.length < min) return
    if (multiple && !isChosen && max && chosen.length >= max) return Toast.show(`最多可选${max}个`)
    const next = !multiple ? pressed : isChosen ? rest : [...chosen, pressed]
    onChange?.({ value: next as Value, label: readText(item, labelKey), data: item, item })
  }

  const isFull = appearance === 'list' || appearance === 'card'
  const width = columns ? `width-${100 / columns}%` : isFull ? 'width-100%' : ''
  if (retry) return <RetryLink onPress={retry} />
  if (isLoading && !shown.length) {
    return (
      <View style="gap-8">
        {Array.from({ length: expectedRows }, (_, row) => (
          <Skeleton key={row} style="width-50% mv-11" /> // as high as a row of options
        ))}
      </View>
    )
  }
  return (
    <View
      role={multiple ? 'group' : 'radiogroup'}
      aria-label={label}
      style={css('row wrap mb--8', `mh--${gutter / 2}`, style)}
    >
      {shown.map((item, index) => {
        const isIts = (other: unknown) => isSameValue(other, read(item, valueKey))
        const state: OptionState = {
          label: readText(item, labelKey),
          checked: chosen.some(isIts),
          disabled: disabled || Boolean(disabledValues?.some(isIts)),
        }
        return (
          <View key={index} style={css('mb-8 max-width-100%', `ph-${gutter / 2}`, width, itemStyle)}>
            <SelectorOption
              {...props}
              {...state}
              appearance={appearance}
              multiple={multiple}
              onPress={() => choose(item)}
            >
              {children?.({ ...state, item, index })}
            </SelectorOption>
          </View>
        )
      })}
    </View>
  )
}
