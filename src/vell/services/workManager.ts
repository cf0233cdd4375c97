import { repeatInBackground } from '@/phone/backgroundTimer'
import { arePositionsOn, onPosition, startPositions, stopPositions, type Position } from '@/phone/position'
import { Apis } from './apis'
import type { Id } from './apis/types'
import { AUTH } from './constants/authority'
import { IDENTITY } from './constants/identity'
import { validLatLng } from './geo'
import { geolocation } from './geolocation'
import { isLoginEnded, RequestFailure } from './request/failure'
import { storage } from './storage'
import { store } from './store'

const PERIOD = 10_000
/** Points of one call at most: what gets lost on a weak network is little then. */
const PIECE = 256
/** The newest points, some hours of driving, are also kept on the phone. Android can't read more than 2 MB again. */
const CAPACITY = 5000
/** How long the server must go on saying that no transport runs, until a driver who doesn't open the app is let go. */
const PATIENCE = 10 * 60_000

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

/** The server has answered, and won't take these points. Any other failure may pass. */
const isRefusal = (error: unknown) =>
  error instanceof RequestFailure && (error.response?.status ?? 500) < 500 && !isLoginEnded(error)

/** Collects a driver's positions and sends them every 10 s, until the returned function is called. */
function follow(userId: Id | null | undefined) {
  const key = `DRIVER_TRACE_${userId}`
  let points: TracePoint[] = []
  let isFollowed = true
  /** One report at a time: where there is no network, each may take minutes to fail. */
  let isBusy = true
  /** How many points the next call takes. */
  let size = PIECE
  let askedAt = Date.now()
  /** Milliseconds for which each answer was that no transport runs. */
  let idle = 0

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

  /** The system may end the app at any time. */
  function keep() {
    if (points.length) storage.setItem(key, points.slice(-CAPACITY))
    else storage.removeItem(key).catch(() => undefined)
  }

  /** The server may know of no transport for a moment, and time in which it can't be asked says nothing. */
  async function isStillNeeded() {
    const now = Date.now()
    const pause = Math.abs(now - askedAt) // the network may set the phone's clock back
    askedAt = now
    const isWanted = await isNeeded()
    idle = isWanted ? 0 : idle + Math.min(pause, 60_000)
    return isWanted
  }

  async function takes(locationInfos: TracePoint[]) {
    try {
      await Apis.common.lbs.report({ locationInfos, terminalId: userId, terminalType: 'PEOPLE' })
      return true
    } catch (error) {
      if (isRefusal(error)) return false
      throw error
    }
  }

  /**
   * Piece by piece, each of which stays until it has arrived. One that is refused is halved until the point that the server
   * won't take stands alone, and goes. The others then wait for the next report: the server may refuse all for a while. Or
   * it refuses hours of them, such as old ones, and hears at least where the driver is now.
   */
  async function send() {
    while (points.length && isFollowed && store.state.userInfo.id === userId) {
      const piece = points.slice(0, size)
      const isTaken = await takes(piece)
      size = isTaken ? Math.min(2 * size, PIECE) : Math.ceil(piece.length / 2)
      if (!isTaken && piece.length > 1) continue
      points = points.slice(piece.length)
      keep()
      if (isTaken) continue
      const newest = points.at(-1)
      if (newest && (await takes([newest]))) points = points.filter((point) => point !== newest)
      return
    }
  }

  async function report() {
    if (store.state.userInfo.id !== userId) return end()
    if (!arePositionsOn()) start().catch(() => undefined) // the next report tries again
    if (isBusy || !points.length) return
    isBusy = true
    keep()
    try {
      if (await isStillNeeded()) {
        await send()
      } else {
        points = []
        keep()
        if (isFollowed && idle >= PATIENCE) end()
      }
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
