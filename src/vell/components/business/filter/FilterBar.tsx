import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { Keyboard } from 'react-native'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import type { InputProps } from '@/kit/Input'
import { View } from '@/kit/View'
import type { ViewHandle, ViewProps } from '@/kit/View'
import { cascader } from '@/services/baseUtils'
import { listOf } from '@/services/listOf'
import { FilterBarExtraFilters } from './FilterBarExtraFilters'
import { FilterButton } from './FilterButton'
import { FilterDrop } from './FilterDrop'
import { FilterPanel } from './FilterPanel'
import { FilterSearch } from './FilterSearch'
import type {
  CriteriaConfigs,
  CriterionConfig,
  FilterConfig,
  FilterConfigs,
  FilterValue,
  FilterValues,
  Known,
  ValuesOf,
} from './types'

export type FilterBarHandle<Key extends string = string> = {
  /** As a tap on that filter's button. */
  press(key: Key): void
  /** Empties the search box and reports nothing. */
  clearSearchInput: () => void
}

export type FilterBarProps<Filters, Criteria> = Omit<ViewProps, 'ref' | 'children' | 'onBlur' | 'onFocus'> &
  Pick<InputProps, 'placeholder' | 'onFocus' | 'onBlur' | 'onDone' | 'autoFocus'> & {
    ref?: Ref<FilterBarHandle<Extract<keyof NoInfer<Filters>, string>>>
    /** By key; the choices are reported under the same keys. */
    configs?: (Filters & Known<Filters, FilterConfig>) | null
    /** `null` while they are on their way: then the place of their button is kept. */
    extraConfigs?: (Criteria & Known<Criteria, CriterionConfig>) | null
    /** Where the bar starts. */
    defaultValue?: NoInfer<ValuesOf<Filters, Criteria>>
    /** Gets all values at every change, at each key in the search box too: lists wait with `useFilterValues`. */
    onChange?: (values: NoInfer<ValuesOf<Filters, Criteria>>) => void
    /** The panel has closed. */
    onHide?: () => void
    searchable?: boolean
    searchStyle?: StylePart
    alignLeft?: boolean
  }

const extraKey = 'extra'

function chosenLabel({ options, ...keys }: FilterConfig, chosen?: FilterValue) {
  if (chosen?.label) return chosen.label
  return chosen?.value === undefined ? '' : cascader.getLabelByValue(options ?? [], chosen.value, keys)
}

const withValue = (values: FilterValues, key: string, value: FilterValue | undefined): FilterValues => {
  const { [key]: _, ...others } = values
  return value ? { ...others, [key]: value } : others
}

/** The strip over a list: filters that open their panel under it, further criteria and a search box. */
export function FilterBar<
  Filters extends FilterConfigs = Record<never, never>,
  Criteria extends CriteriaConfigs = Record<never, never>,
>({
  ref,
  configs,
  extraConfigs,
  defaultValue,
  onChange,
  onHide,
  searchable,
  placeholder,
  searchStyle,
  onFocus,
  onBlur,
  onDone,
  autoFocus,
  alignLeft,
  style,
  ...props
}: FilterBarProps<Filters, Criteria>) {
  const filters = Object.entries(configs ?? {})
  const criteria = extraConfigs ?? {}
  const hasCriteria = Object.keys(criteria).length > 0
  const hasButtons = filters.length > 0 || hasCriteria || extraConfigs === null

  const bar = useRef<ViewHandle>(null)
  const [values, setValues] = useState<FilterValues>(defaultValue ?? {})
  const newest = useRef(values) // several changes may come in one turn
  const [text, setText] = useState(() => String(values.keyword?.value ?? ''))
  const [openKey, setOpenKey] = useState<string>()
  const openConfig = openKey === undefined ? undefined : configs?.[openKey]
  /** iPhones tell the search text once more as its field loses the focus: that must not close what has just opened. */
  const isLeft = useRef(false)

  const press = (key: string) => {
    isLeft.current = true
    Keyboard.dismiss()
    setOpenKey(key === openKey ? undefined : key)
  }
  useImperativeHandle(ref, () => ({
    press: (key) => {
      if (configs?.[key]) press(key)
    },
    clearSearchInput: () => setText(''),
  }))

  const set = (key: string, value: FilterValue | undefined) => {
    if (key !== 'keyword' || !isLeft.current) setOpenKey(undefined)
    const next = withValue(newest.current, key, value)
    newest.current = next
    setValues(next)
    setTimeout(() => onChange?.(next as ValuesOf<Filters, Criteria>))
  }

  const content = alignLeft && 'justify-start pl-12'
  return (
    <View {...props} ref={bar} style={css('row items-center bg-white min-height-48', style)}>
      {filters.map(([key, config]) => {
        const label = chosenLabel(config, values[key])
        return (
          <FilterButton
            key={key}
            label={label || config.name}
            hasSelected={Boolean(label)}
            active={openKey === key}
            style={content}
            onPress={() => press(key)}
          />
        )
      })}
      {hasCriteria ? (
        <FilterButton
          label="筛选"
          active={openKey === extraKey}
          innerSelected={Object.keys(criteria).some((key) => listOf([values[key]?.value].flat()).length)}
          style={content}
          onPress={() => press(extraKey)}
        />
      ) : extraConfigs === null ? (
        <View style="flex-1 ph-4" />
      ) : null}
      {searchable ? (
        <FilterSearch
          value={text}
          placeholder={placeholder}
          autoFocus={autoFocus}
          onFocus={(event) => {
            isLeft.current = false
            onFocus?.(event)
          }}
          onBlur={onBlur}
          onDone={onDone}
          style={css('mr-12', hasButtons ? 'ml-0' : 'ml-12', searchStyle)}
          onChange={({ value }) => {
            setText(value)
            set('keyword', { value })
          }}
        />
      ) : null}
      {alignLeft ? <View style="flex-1" /> : null}
      <FilterDrop
        isOpen={openKey !== undefined}
        anchorRef={bar}
        panel={openKey}
        onHide={() => {
          setOpenKey(undefined)
          onHide?.()
        }}
      >
        {openKey !== undefined && openConfig ? (
          <FilterPanel
            config={openConfig}
            value={values[openKey]}
            onChange={(value) => set(openKey, value)}
          />
        ) : null}
        {openKey === extraKey && !openConfig ? (
          <FilterBarExtraFilters
            configs={criteria}
            value={Object.fromEntries(Object.keys(criteria).map((key) => [key, values[key]]))}
            onChange={(chosen) => Object.keys(criteria).forEach((key) => set(key, chosen[key]))}
          />
        ) : null}
      </FilterDrop>
    </View>
  )
}
