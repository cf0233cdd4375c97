import dayjs from 'dayjs'
import { formatLocateTime } from '@/components/business/map/locateTime'
import type { DeviceInstance, DeviceOperatingCondition, DeviceParam } from '@/services/apis/types'
import { DEVICE_PARAM_DATA_TYPE, ENGINE_MODE } from '@/services/constants'
import { momentOf } from '@/services/dates'

type Condition = DeviceOperatingCondition | null | undefined

const PLACE = '当前位置'
const longest = 53

/** "当前位置", and behind it the place and how long ago the machine was there. */
export function locationTexts(condition: Condition) {
  const text = `${PLACE} ${condition?.poiName || '未知'} ${formatLocateTime(condition?.locateTime) ?? ''}`
  const shown = text.length > longest ? `${text.slice(0, longest)}...` : text
  return { caption: PLACE, place: shown.slice(PLACE.length) }
}

const percentOf = (level: unknown) => {
  const isGiven = typeof level === 'number' || (typeof level === 'string' && level.trim() !== '')
  return isGiven && Number.isFinite(Number(level)) ? Number(level) : undefined
}

/** A diesel machine whose tank reports nothing, or a zero, tells its battery. */
export function energyOf(condition: Condition) {
  const { engineMode, oilLevel, batteryLevel } = condition ?? {}
  const isDiesel = engineMode === ENGINE_MODE.DIESEL.value
  const tellsTank = isDiesel && Number(oilLevel ?? 0) !== 0
  const level = percentOf(tellsTank ? oilLevel : batteryLevel)
  return { isDiesel, level, text: engineMode ? String(level ?? 'N/A') : '-' }
}

export function operatingDays(since: DeviceInstance['warehousingDate']) {
  const moment = momentOf(since)
  return moment.isValid() ? `${dayjs().diff(moment, 'day')}天` : undefined
}

export const paramText = ({ deviceParamDataType, numericalVal, enUnit, strVal }: DeviceParam) =>
  deviceParamDataType === DEVICE_PARAM_DATA_TYPE.NUMBER.value
    ? [numericalVal, enUnit].filter((part) => part != null && part !== '').join(' ')
    : strVal
