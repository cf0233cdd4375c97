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
  let points: TracePoint[] = []
  let isFollowed = true
  /** One report at a time: where there is no network, each may take minutes to fail. */
  let isBusy = true

  /** A driver who allows a rough place only is shown nowhere: it may lie miles from the road. */
  async function start() {
    if ((await geolocation.canLocate()) && isFollowed) await startPositions()
  }

  async function begin() {
    if (!geolocation.isReady()) geolocation.init().catch(() => undefined)
    await geolocation.mayLocate()
    // At once, without a first position: when the map app that leads the driver is in front, the system lets none begin.
    await start()
  }

  async function readKept() {
    const kept = await storage.getItem<TracePoint[]>(key)
    if (Array.isArray(kept)) points.unshift(...kept)
  }

  async function report() {
    if (store.state.userInfo.id !== userId) return end()
    if (!arePositionsOn()) start().catch(() => undefined) // the next report tries again
    if (isBusy || !points.length) return
    isBusy = true
    points = points.slice(-CAPACITY)
    const sent = [...points]
    storage.setItem(key, sent) // the system may end the app at any time
    try {
      if (await isNeeded()) {
        await Apis.common.lbs.report({ locationInfos: sent, terminalId: userId, terminalType: 'PEOPLE' })
      }
      points = points.slice(sent.length)
      await storage.removeItem(key)
    } catch {
      // They go with the next report.
    } finally {
      isBusy = false
    }
  }

  const stopListening = onPosition((position) => {
    if (position.timestamp && validLatLng(position.latitude, position.longitude))
      points.push(toPoint(position))
  })
  readKept()
    .catch(() => undefined)
    .finally(() => (isBusy = false))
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
    const userId = store.state.userInfo.id
    const isWanted = await isNeeded()
    if (store.state.userInfo.id !== userId) return // logged out meanwhile
    if (!isWanted || followed?.userId !== userId) end()
    if (isWanted) followed ??= { userId, stop: follow(userId) }
  },
}
