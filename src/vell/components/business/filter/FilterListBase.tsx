import { css, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useFilter } from '@/kit/hooks/useFilter'
import type { FilterOptions } from '@/kit/hooks/useFilter'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'
import { FilterActions } from './FilterActions'
import { FilterAutoScrollList } from './FilterAutoScrollList'
import { FilterItem } from './FilterItem'
import { FilterShortcuts } from './FilterShortcuts'
import type { FilterShortcut } from './FilterShortcuts'
import { rowsOf } from './rowsOf'

type Props = FilterOptions & {
  shortcutTitle?: string
  shortcuts?: FilterShortcut[]
  /** With a greatest height the columns are as high as their rows, else they fill their parent. */
  style?: StylePart
}

const rowHeight = 50

/** A tree of options, one level a column. */
export function FilterListBase({ shortcutTitle, shortcuts, style, value, ...options }: Props) {
  // Callers may pass on a bare text; only a list of paths is a choice here.
  const filter = useFilter({
    ...options,
    options: listOf(options.options),
    value: Array.isArray(value) ? value : undefined,
  })
  const { level, levels, multiple, activeValue } = filter
  const { maxHeight, ...box } = css(style)
  const columns = levels.map((at) => rowsOf(filter, at))
  const isTree = level > 1

  const room = typeof maxHeight === 'number' ? maxHeight : 0
  const height = isTree ? room : Math.min(room, unit(rowHeight) * Math.max(columns[0]?.length ?? 0, 2))

  const drawItem = (at: number, { item, label }: (typeof columns)[0][0]) => {
    const isCheckable = filter.isLastLevel(at) || filter.isDeselection(at, item)
    const isChosen = filter.hasSelected(at, item)
    return (
      <FilterItem
        role={!isCheckable ? undefined : multiple ? 'checkbox' : 'radio'}
        aria-checked={isCheckable ? isChosen : undefined}
        aria-expanded={isCheckable ? undefined : filter.isActive(at, item)}
        label={label}
        active={filter.isActive(at, item)}
        checked={isCheckable && isChosen}
        selected={isTree && !isCheckable && isChosen}
        multiple={multiple}
        onPress={() => filter.onItemPress(at, item)}
      />
    )
  }

  return (
    <View style={css('bg-white', room ? { flexShrink: 1 } : 'flex-1', box)}>
      {shortcuts ? (
        <FilterShortcuts title={shortcutTitle} shortcuts={shortcuts} onPress={filter.setActiveValue} />
      ) : null}
      <View style={css('row', room ? { height, flexShrink: 1 } : 'flex-1')}>
        {columns.map((rows, at) => (
          <View
            key={at}
            style={css(
              'flex-1',
              isTree && at === 0 && 'bg-fill-1',
              at > 1 && activeValue.length > 0 && 'border-left-0.5 border-line-1',
            )}
          >
            <FilterAutoScrollList
              activeIndex={rows.findIndex(({ item }) => filter.isActive(at, item))}
              data={rows}
              renderItem={({ item: row }) => drawItem(at, row)}
              keyExtractor={({ item }, index) => String(Reflect.get(item, 'id') ?? index)}
              ListEmptyComponent={isTree ? null : <Text style="text-3 text-center pv-38">暂无数据</Text>}
            />
          </View>
        ))}
      </View>
      {multiple ? (
        <FilterActions confirmText="确认" onReset={filter.onResetPress} onConfirm={filter.onConfirmPress} />
      ) : null}
    </View>
  )
}
