import { useEffect, useEffectEvent, useState } from 'react'
import { useAsking } from '@/components/business/fields/useAsking'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { recordIn } from '@/services/recordIn'
import { modelsWithId } from './conditions'
import type { Choices } from './conditions'

const loadLocations = ({ spuId }: { spuId: HeldId }) =>
  Apis.device.getDeviceLocationListMap({
    searchKey: '',
    searchLocationType: 0,
    sellItemIds: spuId ? [spuId] : [],
  })

type Preset = { spuId?: HeldId; statusItem?: { value?: unknown } | null }

/** What there is to choose from, and what is chosen: first what the caller asked for, until the user chooses. */
export function useFleetFilters({ spuId: presetId, statusItem }: Preset) {
  const [chosen, setChosen] = useState<Choices>({})
  const spuId = chosen.models === undefined ? presetId : undefined
  const { data: models } = useRequest(Apis.device.getDeviceModelDictionary)
  const { data: locations } = useRequest(loadLocations, { query: { spuId } })
  const { data: brands } = useRequest(Apis.device.getDeviceBrandInfo)
  const statuses = useRequest(Apis.device.getSearchStatusList, { staleTime: 0 })

  const { statusName } = recordIn(statusItem?.value)
  const isPreset = Boolean(statusItem) && chosen.status === undefined
  const preset = isPreset
    ? listOf(statuses.data).find(({ enumName }) => enumName && enumName === statusName)
    : undefined
  const isUnknown = isPreset && statuses.data !== undefined && !preset
  const tellUnknown = useEffectEvent(() => {
    if (isUnknown) Toast.show('没有找到该状态，已显示全部设备')
  })
  useEffect(() => tellUnknown(), [isUnknown])

  const choose = (change: Choices) => setChosen((before) => ({ ...before, ...change }))
  const askLocation = useAsking('device-location-item', ({ item }) => choose({ location: item }))
  const askBrand = useAsking('device-brand-item', ({ item }) => choose({ brand: item }))

  return {
    spuId,
    choices: {
      ...chosen,
      models: chosen.models === undefined ? modelsWithId(models, presetId) : chosen.models,
      status: chosen.status ?? preset,
    },
    choose,
    /** Call this when opening the screens that search for a location or brand. */
    ask() {
      askLocation()
      askBrand()
    },
    dictionaries: {
      modelApiData: models,
      locationsApiData: locations,
      brandApiData: brands,
      statusApiData: statuses.data,
    },
    /** The request for the statuses, while the one that the caller named is still being looked up. */
    waiting: isPreset && statuses.data === undefined ? statuses : undefined,
  }
}
