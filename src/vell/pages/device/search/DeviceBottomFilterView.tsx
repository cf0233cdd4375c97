import { useState } from 'react'
import { FilterActions } from '@/components/business/filter/FilterActions'
import { View } from '@/kit/View'
import type { Sparse } from '@/services/apis/types'
import { ChoiceList } from './ChoiceList'
import { SearchEntry } from './SearchEntry'

type Props<Row> = {
  listData: Row[]
  defaultValue?: Row | null
  /** Gets the confirmed row, or nothing for "all". */
  selectedTap: (row: Row | null) => void
  /** Leads to a search by name. */
  searhTap?: () => void
}

/** Chooses one brand or status; the choice counts once it is confirmed. */
export function DeviceBottomFilterView<Row extends Sparse<{ name: string }>>({
  listData,
  defaultValue = null,
  selectedTap,
  searhTap,
}: Props<Row>) {
  const [chosen, setChosen] = useState(defaultValue)
  return (
    <View style="bg-white">
      {searhTap ? (
        <View style="row pa-12">
          <SearchEntry placeholder="请输入品牌名称" onSearch={searhTap} />
        </View>
      ) : null}
      <View style="height-300">
        <ChoiceList rows={listData} nameOf={({ name }) => name} chosen={chosen} onChoose={setChosen} />
      </View>
      <FilterActions
        confirmText="确认"
        onReset={() => selectedTap(null)}
        onConfirm={() => selectedTap(chosen)}
      />
    </View>
  )
}
