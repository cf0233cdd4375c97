import { getDeviceInfo, getNetwork, onNetwork } from '@/phone/deviceInfo'
import type { Network } from '@/phone/deviceInfo/types'
import { platform } from '@/phone/platform'
import { app } from './app'
import { envConfig } from './environments'
import { isRecord } from './isRecord'
import { request } from './request/endpoint'
import type { HttpReply } from './request/failure'
import { maskSecrets } from './maskSecrets'

export type TrackingPoint = {
  key: string
  method?: string
  params?: unknown
  /** Sends the waiting points also when they are fewer than a batch. */
  immediately?: boolean
}

type Batch = { base: { sys: object; com: object }; points: object[] }

const BATCH_PATH = '/event-tracking-gateway/v1/ornival_tracking/front_tracking/tracking/batch'
const QUIET_TIME = 1000
const BATCH_SIZE = 40
/** Points that are kept while they cannot be sent; the oldest go first. */
const CAPACITY = 500

const texts = (...names: string[]) => Object.fromEntries(names.map((name) => [name, '']))

const noDevice = texts(
  ...['plat', 'devid', 'ver', 'h_ver', 's_ver', 'net'],
  ...['cellular', 'brand', 'model', 'scale', 'pixel', 'mac'],
)
const noCommon = texts('app', 'd_chn', 'sid', 'uid', 'province', 'city', 'district', 'lat', 'lng')

const uniqueText = () => `${Date.now()}${Math.random().toString(36).slice(2)}`

async function loadDevice() {
  const [device, network] = await Promise.all([getDeviceInfo(), getNetwork()])
  return {
    plat: platform,
    devid: device.uniqueId,
    ver: device.appVersion,
    h_ver: app.version,
    s_ver: device.systemVersion,
    net: network.type,
    cellular: network.cellular,
    brand: device.brand,
    model: device.model,
    scale: device.fontScale,
    pixel: device.pixelRatio,
    mac: '', // app stores forbid to read the Wi-Fi address
  }
}

/** True when the tracking gateway has taken the batch. */
async function send(batch: Batch) {
  const deliver = request<HttpReply, Batch>(`${envConfig.TRACKING_URL}${BATCH_PATH}`, 'post', {
    alwaysRaw: true,
  })
  const reply = await deliver(batch)
  return reply?.status === 200 && (reply.data as { success?: boolean } | null)?.success === true
}

/** Failed batches that describe the same run and device become one. */
function merge(batches: Batch[]) {
  const merged = new Map<string, Batch>()
  for (const { base, points } of batches) {
    const key = JSON.stringify(base)
    merged.set(key, { base, points: [...(merged.get(key)?.points ?? []), ...points].slice(-CAPACITY) })
  }
  return [...merged.values()].slice(-BATCH_SIZE)
}

/** Gathers what happens in the app and sends it in batches, once the user has agreed and the device is known. */
export class TrackingPipe {
  private isStarted = false
  private isLoaded = false
  private loading: Promise<void> | undefined
  private isAllowed = false
  private stopListening: (() => void) | undefined
  private limit = 1
  private sys: Record<string, unknown> = {}
  private com: object = {}
  private points: object[] = []
  private early: object[] = []
  private failed: Batch[] = []
  private timer: ReturnType<typeof setTimeout> | undefined

  /** Starts the pipe without looking at the device; a second start changes nothing. */
  digPure(
    common: Record<string, unknown> & { limit?: number } = noCommon,
    device: Record<string, unknown> = noDevice,
  ) {
    if (this.isStarted) return
    this.isStarted = true
    const { limit = BATCH_SIZE, ...members } = common
    this.limit = limit
    this.com = { sid: uniqueText(), ...members }
    this.sys = { ...device }
    return this
  }

  /** Only after the privacy consent: reads the device (single flight) and lets the points go out. */
  initDevice() {
    this.isAllowed = true
    this.loading ??= this.loadDevice().finally(() => (this.loading = undefined))
    return this.loading
  }

  private async loadDevice() {
    this.stopListening ??= onNetwork((network) => this.hearNetwork(network))
    this.sys = { ...this.sys, ...(await loadDevice()) }
    this.isLoaded = true
  }

  private hearNetwork({ type, cellular }: Network) {
    if (type === this.sys.net) return
    this.sys = { ...this.sys, net: type, cellular }
    void this.harvest(true)
  }

  plant(point: TrackingPoint) {
    if (!isRecord(point)) return
    const { immediately, ...rest } = point
    const stamped = { ...(maskSecrets(rest) as object), ctime: Date.now(), traceId: uniqueText() }
    const queue = this.isLoaded ? this.points : this.early
    queue.push(stamped)
    if (queue.length > CAPACITY) queue.shift()
    if (this.isLoaded) {
      clearTimeout(this.timer)
      this.timer = setTimeout(() => void this.harvest(immediately), QUIET_TIME)
    } else if (this.isAllowed) {
      this.initDevice().catch(() => undefined) // the next point tries again
    }
  }

  /** Adds to what every batch says of the run, such as the user. */
  addNutr(common: object) {
    if (!isRecord(common)) return
    this.com = { ...this.com, ...common }
    void this.harvest(true)
  }

  private async harvest(isForced = false) {
    void this.resend()
    if (!this.isLoaded || this.points.length < (isForced ? 1 : Math.max(this.limit, 1))) return
    const batch = {
      base: { sys: { ...this.sys }, com: { ...this.com } },
      points: [...this.points, ...this.early],
    }
    this.points = []
    this.early = []
    if (!(await send(batch).catch(() => false))) this.keep([batch])
  }

  private async resend() {
    const batches = this.failed
    this.failed = []
    // One lost call leaves the others' outcome unknown: all batches go again, the server knows a point by its traceId.
    const answers = await Promise.all(batches.map(send)).catch(() => [])
    this.keep(batches.filter((_, index) => !answers[index]))
  }

  private keep(batches: Batch[]) {
    this.failed = merge([...this.failed, ...batches])
  }
}

export const Farm = new TrackingPipe()
