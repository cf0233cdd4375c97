import { repeatInBackground } from '@/phone/backgroundTimer'
import { arePositionsOn, onPosition, startPositions, stopPositions, type Position } from '@/phone/position'
import { Apis } from './apis'
import type { Id } from './apis/types'
import { AUTH } from './constants/authority'
import { IDENTITY } from './constants/identity'
import { validLatLng } from './geo'
import { geolocation } from './geolocation'
import { storage } from './storage'
import { store } from './store'

const PERIOD = 10_000
/** Points that are kept while they cannot be sent: some hours of driving. */
const CAPACITY = 5000

type TracePoint = ReturnType<typeof toPoint>

const toPoint = (position: Position) => ({
  code: 0,
  accuracy: position.accuracy,
  altitude: position.altitude,
  bearing: position.heading,
  lat: position.latitude,
  lng: position.longitude,
  locateTime: Math.round(position.timestamp),
  /** 1: by satellite. */
  locateType: 1,
  speed: position.speed,
})

/** Drivers are followed while a transport of theirs is on its way. */
async function isNeeded() {
  const { userInfo, authorityList } = store.state
  if (userInfo.identity !== IDENTITY.LOGISTICS_PROVIDER.value) return false
  if (!authorityList.some(({ permissionCode }) => permissionCode === AUTH.lbs.common.value)) return false
  const transports = await Apis.transport.statistics()
  return (transports?.processingTransportWorkOrderCount ?? 0) > 0
}

/** Follows one driver until the returned function is called. */
function follow(userId: Id | null | undefined) {
  const key = `DRIVER_TRACE_${userId}`
  let fresh: TracePoint[] = []
  let unsent: TracePoint[] = []
  let isFollowed = true

  const start = () => startPositions().catch(() => undefined) // the next report tries again

  async function begin() {
    if (!geolocation.isReady()) geolocation.init().catch(() => undefined)
    if (!(await geolocation.canLocate())) await geolocation.current().catch(() => undefined)
    // Without delay: once the map app that leads the driver is in front, the system lets no positions begin.
    if (isFollowed) await start()
  }

  function keep(points: TracePoint[]) {
    unsent = [...unsent, ...points].slice(-CAPACITY)
    if (unsent.length) storage.setItem(key, unsent)
    else storage.removeItem(key).catch(() => undefined)
  }

  async function report() {
    if (store.state.userInfo.id !== userId) return end()
    if (!arePositionsOn()) void start()
    const points = [...unsent, ...fresh]
    unsent = []
    fresh = []
    if (!points.length) return
    try {
      if (!(await isNeeded())) return
      await Apis.common.lbs.report({ locationInfos: points, terminalId: userId, terminalType: 'PEOPLE' })
      keep([])
    } catch {
      keep(points)
    }
  }

  const stopListening = onPosition((position) => {
    if (position.timestamp && validLatLng(position.latitude, position.longitude))
      fresh.push(toPoint(position))
  })
  storage
    .getItem<TracePoint[]>(key)
    .then((kept) => Array.isArray(kept) && unsent.unshift(...kept))
    .catch(() => undefined)
  begin().catch(() => undefined)
  const stopTimer = repeatInBackground(PERIOD, () => void report())

  return () => {
    isFollowed = false
    stopTimer()
    stopListening()
    stopPositions().catch(() => undefined)
  }
}

let followed: { userId: Id | null | undefined; stop: () => void } | undefined

function end() {
  followed?.stop()
  followed = undefined
}

export const workManager = {
  /** Starts or ends the report as the driver's work asks; fails, and changes nothing, when that is unknown. */
  async loopReportIfNeeded() {
    const isWanted = await isNeeded()
    const userId = store.state.userInfo.id
    if (!isWanted || followed?.userId !== userId) end()
    if (isWanted) followed ??= { userId, stop: follow(userId) }
  },
}
