import { FilterAutoScrollList } from '@/components/business/filter/FilterAutoScrollList'
import { FilterItem } from '@/components/business/filter/FilterItem'
import { View } from '@/kit/View'

export const ALL = '全部'

type Props<Row> = {
  rows: Row[]
  nameOf: (row: Row) => string | null | undefined
  /** Nothing is "all". */
  chosen: Row | null
  /** "All" would mean more than these rows. */
  isPart?: boolean
  onChoose: (row: Row | null) => void
}

/** One of many rows, or all. Rows of one name are the same choice. */
export function ChoiceList<Row>({ rows, nameOf, chosen, isPart, onChoose }: Props<Row>) {
  const named = rows.map((row) => ({ name: nameOf(row), row }))
  const options = isPart ? named : [{ name: ALL, row: null }, ...named]
  const name = chosen ? nameOf(chosen) : ALL
  return (
    <View role="radiogroup" style="flex-1">
      <FilterAutoScrollList
        activeIndex={options.findIndex((option) => option.name === name)}
        data={options}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <FilterItem
            role="radio"
            aria-checked={item.name === name}
            label={item.name}
            active={item.name === name}
            checked={item.name === name}
            onPress={() => onChoose(item.row)}
          />
        )}
      />
    </View>
  )
}
