import { useState } from 'react'
import { FilterActions } from '@/components/business/filter/FilterActions'
import { View } from '@/kit/View'
import type { DeviceLocation, DeviceLocationGroup } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { ALL, ChoiceList } from './ChoiceList'
import { GroupColumn } from './GroupColumn'
import { SearchEntry } from './SearchEntry'

type Props = {
  listData: DeviceLocationGroup[]
  defaultValue?: DeviceLocation | null
  selectedTap: (location: DeviceLocation | null) => void
  searhTap: () => void
}

/** The places where machines are, by kind. */
export function DeviceLocationFilterView({ listData, defaultValue = null, selectedTap, searhTap }: Props) {
  const [chosen, setChosen] = useState(defaultValue)
  const [current, setCurrent] = useState(0)
  const groups = [{ locationTypeDesc: ALL, locationInfoList: [] }, ...listData]
  return (
    <View style="bg-white">
      <View style="row pa-12">
        <SearchEntry placeholder="请输入现存地" onSearch={searhTap} />
      </View>
      <View style="row height-300">
        <GroupColumn
          groups={groups.map(({ locationTypeDesc }) => ({ name: locationTypeDesc }))}
          current={current}
          onChange={setCurrent}
        />
        <ChoiceList
          key={current}
          rows={listOf(groups[current]?.locationInfoList)}
          nameOf={({ locationName }) => locationName}
          chosen={chosen}
          isPart={current > 0}
          onChoose={setChosen}
        />
      </View>
      <FilterActions
        confirmText="确认"
        onReset={() => selectedTap(null)}
        onConfirm={() => selectedTap(chosen)}
      />
    </View>
  )
}
