import { repeatInBackground } from '@/phone/backgroundTimer'
import { arePositionsOn, onPosition, startPositions, stopPositions, type Position } from '@/phone/position'
import { Apis } from './apis'
import type { Id } from './apis/types'
import { AUTH } from './constants/authority'
import { IDENTITY } from './constants/identity'
import { eventEmitter } from './events'
import { validLatLng } from './geo'
import { geolocation } from './geolocation'
import { isLoginEnded, RequestFailure } from './request/failure'
import { currentSession } from './session'
import { storage } from './storage'
import { store } from './store'

const PERIOD = 10_000
/** Points of one call at most: what gets lost on a weak network is little then. */
const PIECE = 256
/** So many of the newest points, some hours of driving, are also stored on the phone: Android can't read back over 2 MB. */
const CAPACITY = 5000
/**
 * While no position comes, the server is asked so often whether the report is still needed. A little less than a minute:
 * after so long without a position the phone wakes the app.
 */
const PAUSE = 55_000
/** The report ends once the server has said for so long that no transport runs, or at once when the app is opened. */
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

/** Only drivers report where they are, and only while a transport of theirs is on its way. */
async function isNeeded() {
  const { userInfo, authorityList } = store.state
  if (userInfo.identity !== IDENTITY.LOGISTICS_PROVIDER.value) return false
  if (!authorityList.some(({ permissionCode }) => permissionCode === AUTH.lbs.common.value)) return false
  const transports = await Apis.transport.statistics()
  return (transports?.processingTransportWorkOrderCount ?? 0) > 0
}

/** The server has answered that it won't take these points. After any other failure they are sent again. */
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
  /** For how many milliseconds the server has said that no transport runs. */
  let idle = 0

  /** Only with permission for the exact position: a rough one may lie miles from the road. */
  async function start() {
    if ((await geolocation.canLocate()) && isFollowed) await startPositions()
  }

  async function begin() {
    if (!geolocation.isReady()) geolocation.init().catch(() => undefined)
    await geolocation.mayLocate()
    // Doesn't wait for a first position: by then the driver may be in his map app, and phones let no recording begin
    // while another app is in front.
    await start()
  }

  async function readKept() {
    const kept = await storage.getItem<TracePoint[]>(key)
    if (Array.isArray(kept)) points.unshift(...kept)
  }

  /** Stores the points on the phone, since the system may end the app at any time. */
  function keep() {
    if (points.length) storage.setItem(key, points.slice(-CAPACITY))
    else storage.removeItem(key).catch(() => undefined)
  }

  /**
   * Adds up for how long the server has said that no transport runs, since it may say so for a moment only. Time in which it
   * couldn't be asked counts as a minute at most.
   */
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

  function drop(...dropped: TracePoint[]) {
    const gone = new Set(dropped)
    points = points.filter((point) => !gone.has(point))
    keep()
  }

  /**
   * Sends the points in pieces, and drops a piece once it has arrived. A refused one is halved until the point is found that
   * the server won't take. The newest goes next, since it tells where the driver is now. Only if that one arrives is the
   * other dropped: else the server is refusing everything for a while. The rest waits for the next report.
   */
  async function send() {
    while (points.length && isFollowed) {
      const piece = points.slice(0, size)
      const isTaken = await takes(piece)
      size = isTaken ? Math.min(2 * size, PIECE) : Math.ceil(piece.length / 2)
      if (isTaken) drop(...piece)
      else if (piece.length === 1) {
        const newest = points.slice(1).slice(-1)
        if (newest.length && (await takes(newest))) drop(...piece, ...newest)
        return
      }
    }
  }

  async function report() {
    if (!arePositionsOn()) start().catch(() => undefined) // the next report tries again
    if (isBusy || (!points.length && Math.abs(Date.now() - askedAt) < PAUSE)) return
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
      // The points stay, and go with the next report.
    } finally {
      isBusy = false
    }
  }

  const stopListening = onPosition((position) => {
    if (position?.timestamp && validLatLng(position.latitude, position.longitude))
      points.push(toPoint(position))
  })
  const ready = readKept()
    .catch(() => undefined)
    .finally(() => (isBusy = false))
  begin().catch(() => undefined)
  const stopTimer = repeatInBackground(PERIOD, () => void report())
  const logout = eventEmitter.addListener('session:next', () => {
    void ready.then(keep)
    end()
  })

  return () => {
    isFollowed = false
    logout.remove()
    stopTimer()
    stopListening()
    stopPositions().catch(() => undefined)
  }
}

let stop: (() => void) | undefined

function end() {
  stop?.()
  stop = undefined
}

/** Reports a driver's positions to the server while a transport of his is on its way. */
export const workManager = {
  /** Starts or ends the report as the driver's work asks; fails, and changes nothing, when that is unknown. */
  async loopReportIfNeeded() {
    const session = currentSession()
    const isWanted = await isNeeded()
    if (session !== currentSession()) return // logged out meanwhile
    if (isWanted) stop ??= follow(store.state.userInfo.id)
    else end()
  },
}
