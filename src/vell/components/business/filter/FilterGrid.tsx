import { css } from '@/kit/css'
import { useFilter } from '@/kit/hooks/useFilter'
import { ScrollArea } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'
import { FilterActions } from './FilterActions'
import { FilterItem } from './FilterItem'
import { rowsOf } from './rowsOf'
import type { FilterPanelProps } from './types'

/** Chooses among short texts that stand side by side. */
export function FilterGrid({
  column = 1,
  style,
  onChange,
  ...options
}: FilterPanelProps & { column?: number }) {
  const filter = useFilter({
    ...options,
    options: listOf(options.options),
    onChange: ({ data, label }) => onChange?.({ data, label, value: data.at(-1)?.at(-1) ?? [] }),
  })
  const { multiple } = filter
  return (
    <View style={css('bg-white', { flexShrink: 1 })}>
      <ScrollArea style={style} contentContainerStyle="row wrap pv-8">
        {rowsOf(filter, 0).map(({ item, label }, index) => {
          const isChosen = filter.hasSelected(filter.level - 1, item)
          return (
            <FilterItem
              key={index}
              style={`width-${(100 / column).toFixed(2)}%`}
              role={multiple ? 'checkbox' : 'radio'}
              aria-checked={isChosen}
              label={label}
              active={filter.isActive(0, item)}
              checked={isChosen}
              onPress={() => filter.onItemPress(0, item)}
            />
          )
        })}
      </ScrollArea>
      {multiple ? (
        <FilterActions confirmText="确认" onReset={filter.onResetPress} onConfirm={filter.onConfirmPress} />
      ) : null}
    </View>
  )
}
