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

type Preset = {
  spuId?: HeldId
  statusItem?: { value?: unknown } | null
  /** The machines have been asked for and answered: what the panels offer comes behind them. */
  isAnswered: boolean
}

/** What there is to choose from, and what is chosen: first what the caller asked for, until the user chooses. */
export function useFleetFilters({ spuId: presetId, statusItem, isAnswered }: Preset) {
  const [chosen, setChosen] = useState<Choices>({})
  const spuId = chosen.models === undefined ? presetId : undefined
  const offer = { manual: !isAnswered, isQuiet: true }
  const models = useRequest(Apis.device.getDeviceModelDictionary, offer)
  const locations = useRequest(loadLocations, { query: { spuId }, ...offer })
  const brands = useRequest(Apis.device.getDeviceBrandInfo, offer)
  const statuses = useRequest(Apis.device.getSearchStatusList, { staleTime: Infinity, isQuiet: true })
  // Those of the caller's model stay until the others have come.
  const [places, setPlaces] = useState(locations.data)
  if (locations.data !== undefined && locations.data !== places) setPlaces(locations.data)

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
      models: chosen.models === undefined ? modelsWithId(models.data, presetId) : chosen.models,
      status: chosen.status ?? preset,
    },
    choose,
    /** Call this when opening the screens that search for a location or brand. */
    ask() {
      askLocation()
      askBrand()
    },
    offers: { models, locations: { ...locations, data: places }, brands, statuses },
    /** The request for the statuses, while the one that the caller named is still being looked up. */
    waiting: isPreset && statuses.data === undefined ? statuses : undefined,
  }
}
