import { useState } from 'react'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { Button } from '@/kit/Button'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { EmptyStatus, PageStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { filtersOf, searchMapOf } from '@/components/business/machine/deviceFilters'
import { DeviceTable } from './DeviceTable'
import { explainFigures } from './explainFigures'

/** How the fleet stands, type by type. */
export function DeviceStatisticPanel() {
  const { data: dictionary } = useRequest(Apis.device.getDeivceDictionary)
  const [deviceSearchDictionaryMap, setMap] = useState<ReturnType<typeof searchMapOf>>({})
  const { data, phase, refresh } = useRequest(Apis.dashboard.device.stat, {
    query: { deviceSearchDictionaryMap },
  })
  // The old figures stay in sight until the new ones have come.
  const [shown, setShown] = useState(data)
  if (data !== undefined && data !== shown) setShown(data)

  const filters = filtersOf(dictionary)
  return (
    <View style="flex-1">
      {Object.keys(filters).length ? (
        <FilterBar configs={filters} onChange={(chosen) => setMap(searchMapOf(chosen))} />
      ) : null}
      {shown === undefined ? (
        <EmptyStatus phase={phase} retry={refresh} />
      ) : (
        <ScrollArea style="flex-1">
          <Button
            type="flat"
            style="height-40 self-end mr-12"
            textStyle="text-12 text-2"
            IconLeft={IconInfoCircleFilled}
            onPress={explainFigures}
          >
            各类数据说明
          </Button>
          {phase === 'failed' ? <PageStatus phase="failed" page={1} hasMore={false} retry={refresh} /> : null}
          <DeviceTable figures={shown} />
        </ScrollArea>
      )}
    </View>
  )
}
