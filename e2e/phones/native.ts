// What a phone gives to the app's script: what its native modules answer, as far as the app asks. One that is undefined
// is not there; what has no name here does nothing, and grants each permission.
import { randomUUID } from 'node:crypto'
import { setTimeout as sleep } from 'node:timers/promises'
import { Emitter, Storage } from './storage'

export type Platform = 'android' | 'ios'

/** Who holds it, as far as the system itself has to do with him. */
export type Owner = {
  /**
   * What he answers when the app asks for something: all, a rough place in place of the exact one, nothing; or he lets the
   * question stand there for ever.
   */
  permissions: 'granted' | 'rough' | 'refused' | 'open'
  /** The system's own alert: what its buttons do, by their names. */
  alert?: Record<string, () => void>
  copied: string
  /** What his camera sees, and his album holds. */
  photo: string
  /** Leaves album and camera without a photo. */
  backsOut?: boolean
  /** Another program holds the camera: the app's own view can't start it. */
  isCameraTaken?: boolean
  /** Neither satellites nor a network tell where he is. */
  isLost?: boolean
  /** The keys of its keystore that refuse; deleting needs none. */
  brokenKeys: string[]
  /** The pictures that the app shows without fetching them. */
  pictures: string[]
  /** What was handed to other programs. */
  handedOver: string[]
  /** What the app has the screen reader say. */
  heard: string[]
  /** How Android draws the clock, as the app has asked; iPhones ask the screen on top. */
  clock?: string
}

export type Device = {
  platform: Platform
  /** What the app has kept there since it ran last. */
  kept: Map<string, string>
  secrets: Map<string, string>
  /** What the app looks for in its surroundings: settings, and makers' programs. */
  shell: object
  send: (url: string, options: RequestInit) => Promise<Response>
  owner: Owner
  storage: Storage
  /** What the system tells the whole app. */
  tell: (event: string, data?: object) => void
  /** Whom the phone tells each place on the way. */
  follower?: (reading: ReturnType<typeof at>) => void
  /** Hears what would end the app. */
  report: (fault: string) => void
}

export type Modules = Record<string, object | undefined>
type Tell<Value> = (value: Value) => void
type Done = (error: null, value?: unknown) => void

export const size = { width: 375, height: 812 }
const screen = { ...size, scale: 3, fontScale: 1 }
const pixels = { ...screen, width: 3 * size.width, height: 3 * size.height }
/** A place by satellite. */
export const at = (latitude = 30.5, timestamp = Date.now(), accuracy = 5) => ({
  coords: { latitude, longitude: 114.3, accuracy },
  timestamp,
})
const insets = { top: 24, bottom: 20, left: 0, right: 0 }

const never = () => new Promise<never>(() => undefined)

/** While something of the system lies over the app, it is not in front: Android says so, iPhones of questions only. */
async function over<Result>(
  { platform, tell }: Device,
  what: 'question' | 'program',
  run: () => Promise<Result>,
) {
  const state = platform === 'android' ? 'background' : what === 'question' ? 'inactive' : undefined
  if (!state) return run()
  tell('appStateDidChange', { app_state: state })
  const result = await run()
  tell('appStateDidChange', { app_state: 'active' })
  return result
}

type Answer = 'granted' | 'denied' | 'never_ask_again'

/** What each phone's owner was asked before, and how often he has refused. */
const answered = new WeakMap<Owner, Map<string, number>>()

/** Nothing is allowed before it was asked for; who has refused is asked once more by Android, and not by iPhones. */
function permission(device: Device, name: string) {
  const { owner, platform } = device
  const before = answered.get(owner) ?? new Map<string, number>()
  answered.set(owner, before)
  const isExact = name.endsWith('ACCESS_FINE_LOCATION')
  const allows = () => owner.permissions === 'granted' || (owner.permissions === 'rough' && !isExact)
  const refusals = () => before.get(name) ?? 0
  const isHeld = () => before.has(name) && allows()
  const look = (): Answer => {
    if (isHeld()) return 'granted'
    return refusals() >= (platform === 'android' ? 2 : 1) ? 'never_ask_again' : 'denied'
  }
  const hear = () => {
    before.set(name, refusals() + (allows() ? 0 : 1))
    return look()
  }
  return { look, hear, isOpen: () => look() === 'denied' }
}

/** One question for several. */
async function ask(device: Device, names: string[]) {
  const asked = names.map((name) => permission(device, name))
  if (asked.some(({ isOpen }) => isOpen()))
    await over(device, 'question', async () => (device.owner.permissions === 'open' ? never() : sleep(20)))
  return asked.map(({ isOpen, look, hear }) => (isOpen() ? hear() : look()))
}

/** What a function does that the modules below don't name. */
export const unnamedOn = (device: Device) => (name: string) => {
  if (!/Async$/.test(name)) return () => undefined
  if (!/PermissionsAsync$/.test(name)) return async () => undefined
  return async () => {
    const kind = name.replace(/^(get|request)/, '')
    const [answer] = name.startsWith('request')
      ? await ask(device, [kind])
      : [permission(device, kind).look()]
    const accuracy = device.owner.permissions === 'rough' ? 'reduced' : 'full'
    return { granted: answer === 'granted', canAskAgain: answer !== 'never_ask_again', ios: { accuracy } }
  }
}

/** Other programs that the phone has. */
const programs = /^(https?|tel|sms|mailto):/

function linking({ owner }: Device) {
  return {
    getInitialURL: async () => null,
    canOpenURL: async (url: string) => programs.test(url),
    openURL: async (url: string) => {
      if (!programs.test(url)) throw new Error(`No program opens ${url}`)
      owner.handedOver.push(url)
    },
  }
}

type Alert = Record<string, string> & { buttons?: Record<string, string>[] }

/** Both systems' alerts, and how Android asks for permissions. */
function questions(device: Device): Modules {
  const { owner } = device
  const sides = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }
  const show = (buttons: [string, () => void][]) => {
    const close = (press: () => void) => () => {
      owner.alert = undefined
      press()
    }
    owner.alert = Object.fromEntries(buttons.map(([name, press]) => [name, close(press)]))
  }
  return {
    AlertManager: {
      alertWithArgs: ({ buttons = [] }: Alert, tell: Tell<number>) =>
        show(buttons.flatMap(Object.entries).map(([id, name]) => [String(name), () => tell(Number(id))])),
    },
    DialogManagerAndroid: {
      ...sides,
      buttonClicked: 'buttonClicked',
      showAlert: (alert: Alert, _fail: unknown, tell: (what: string, button: number) => void) =>
        show(
          Object.entries(sides).flatMap(([side, id]) =>
            alert[side] ? [[alert[side], () => tell('buttonClicked', id)]] : [],
          ),
        ),
    },
    PermissionsAndroid: {
      checkPermission: async (name: string) => permission(device, name).look() === 'granted',
      requestPermission: async (name: string) => (await ask(device, [name]))[0],
      requestMultiplePermissions: async (names: string[]) => {
        const answers = await ask(device, names)
        return Object.fromEntries(names.map((name, index) => [name, answers[index]]))
      },
    },
  }
}

/** React Native's own modules, and those of packages that are made in the same way. */
function reactModules(device: Device): Modules {
  const { platform, kept, report, owner } = device
  const no = (tell: Tell<boolean>) => tell(false)
  const announceForAccessibility = (text: string) => void owner.heard.push(text)
  return {
    AccessibilityInfo: { isReduceMotionEnabled: no, announceForAccessibility },
    AccessibilityManager: { getCurrentReduceMotionState: no, announceForAccessibility },
    AppState: {
      initialAppState: 'active',
      getCurrentAppState: (tell: Tell<object>) => tell({ app_state: 'active' }),
    },
    DeviceInfo: {
      Dimensions: { window: screen, screen, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
      isEdgeToEdge: true,
    },
    EXDevLauncher: undefined,
    ExceptionsManager: {
      reportException: ({ message, isFatal }: { message: string; isFatal: boolean }) =>
        isFatal && report(message),
    },
    ImageLoader: { getSize: async () => (platform === 'ios' ? [750, 240] : { width: 750, height: 240 }) },
    IntentAndroid: linking(device),
    LinkingManager: linking(device),
    [platform === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
      startAnimatingNode: (_id: number, _node: number, { toValue = 0 }, end?: Tell<object>) =>
        void setTimeout(() => end?.({ finished: true, value: toValue }), 5),
      getValue: (_node: number, tell: Tell<number>) => tell(0),
    },
    PlatformConstants: { Version: 34, osVersion: '17.0' },
    PlatformLocalStorage: {
      multiGet: (keys: string[], done: Done) =>
        done(
          null,
          keys.map((key) => [key, kept.get(key) ?? null]),
        ),
      multiSet(pairs: [string, string][], done: Done) {
        for (const [key, text] of pairs) kept.set(key, text)
        done(null)
      },
      multiRemove(keys: string[], done: Done) {
        for (const key of keys) kept.delete(key)
        done(null)
      },
      getAllKeys: (done: Done) => done(null, [...kept.keys()]),
    },
    ReactNativeBlobUtil: {
      presentPreview: async (uri: string) => void device.owner.handedOver.push(uri),
      // By these a document is fetched before it is shown.
      unlink: (_path: string, done: Done) => done(null),
      fetchBlob: (...request: unknown[]) => void setTimeout(request.at(-1) as Done, 20, null, 'path'),
      cp: (_from: string, _to: string, done: Done) => done(null),
    },
    RNDeviceInfo: { appVersion: '6.1.3' },
    RNCGeolocation: {
      getCurrentPosition: (_options: object, tell: Tell<object>, fail: Tell<object>) =>
        void setTimeout(() => (owner.isLost ? fail({ code: 2 }) : tell(at())), 20),
      startObserving: () =>
        void (device.follower = (reading) => device.tell('geolocationDidChange', reading)),
      stopObserving: () => void (device.follower = undefined),
    },
    RNCNetInfo: {
      configure: () => undefined,
      getCurrentState: async () => ({
        type: 'wifi',
        isConnected: true,
        isInternetReachable: true,
        details: {},
      }),
    },
    RNCSafeAreaContext: { initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...size } } },
    StatusBarManager: {
      setStyle(style: string) {
        if (platform === 'ios') report('An iPhone lets no app set its clock')
        owner.clock = style.replace('-content', '')
      },
    },
  }
}

function expoModules(device: Device): Modules {
  const { platform, owner, send, storage, secrets } = device
  const { Entry, ...pictures } = storage.modules(owner)
  type File = InstanceType<typeof Entry>
  /** Each key of the keystore has secrets of its own. */
  const secret = (
    key: string,
    { keychainService = 'first' }: { keychainService?: string },
    isUsed = true,
  ) => {
    if (isUsed && owner.brokenKeys.includes(keychainService)) throw new Error('Keystore operation failed')
    return `${keychainService}-${key}`
  }

  class NativeResponse extends Emitter {
    reply = new Response()
    get _rawHeaders() {
      return [...this.reply.headers]
    }
    get status() {
      return this.reply.status
    }
    /** Android never ends a reply that breaks off (`ExpoFetchModule.kt`). */
    async text() {
      return this.reply.text().catch((error) => (platform === 'android' ? never() : Promise.reject(error)))
    }
  }

  class NativeRequest extends Emitter {
    private abortion = new AbortController()
    constructor(private response: NativeResponse) {
      super()
    }
    async start(url: string, { method, headers }: RequestInit, body: BodyInit | null) {
      this.response.reply = await send(url, { method, headers, body, signal: this.abortion.signal })
    }
    cancel() {
      this.abortion.abort()
    }
  }

  class FileSystemUploadTask extends Emitter {
    async start(
      url: string,
      file: File,
      { httpMethod, headers }: { httpMethod: string; headers: HeadersInit },
    ) {
      const totalBytes = file.size
      const body = await file.text()
      for (const share of [0.5, 1]) this.emit('progress', { bytesSent: totalBytes * share, totalBytes })
      const answer = await send(url, { method: httpMethod, headers, body })
      return { status: answer.status, headers: Object.fromEntries(answer.headers) }
    }
  }

  class FileSystemDownloadTask extends Emitter {
    async start(url: string, { uri }: File, { headers }: { headers?: HeadersInit }) {
      const reply = await send(url, { headers })
      if (!reply.ok) throw new Error(`Status ${reply.status}`)
      const text = await reply.text()
      this.emit('progress', { bytesWritten: text.length, totalBytes: -1 })
      storage.write(uri, { text })
      return uri
    }
  }

  const choose = (source: 'album' | 'camera') => () =>
    over(device, 'program', async () => storage.pick(platform, owner, source))

  const tasks = Object.assign(new Emitter(), { EVENT_NAME: 'TaskManager.executeTask' })
  const locating = Object.assign(new Emitter(), {
    hasServicesEnabledAsync: async () => true,
    /** An old one first, as iPhones do, then how it is. */
    async watchPositionImplAsync(watchId: number) {
      for (const age of [60_000, 0]) {
        await sleep(20)
        if (owner.isLost) return locating.emit('Expo.locationError', { watchId, reason: 'unknown' })
        locating.emit('Expo.locationChanged', { watchId, location: at(30.5, Date.now() - age) })
      }
    },
    getLastKnownPositionAsync: async () => null,
    async startLocationUpdatesAsync(taskName: string) {
      if (platform === 'android') return // the system's own watch tells of the way
      device.follower = (reading) =>
        tasks.emit(tasks.EVENT_NAME, {
          data: { locations: [reading] },
          executionInfo: { eventId: randomUUID(), taskName },
        })
    },
    async stopLocationUpdatesAsync() {
      if (platform === 'ios') device.follower = undefined
    },
  })

  return {
    ExpoCamera: { ViewPrototypes: { ExpoCamera: { takePicture: async () => storage.shoot(owner.photo) } } },
    ExpoClipboard: {
      setStringAsync: async (text: string) => {
        owner.copied = text
        return true
      },
      getStringAsync: async () => owner.copied,
    },
    ExpoCrypto: { randomUUID },
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExpoGo: undefined,
    ExpoIntentLauncher: {
      startActivity: async (_action: string, { data }: { data: string }) => void owner.handedOver.push(data),
    },
    ExpoLocation: locating,
    ExpoObserve: undefined,
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string, options: object) =>
        secrets.has(secret(key, options, false)) ? secrets.get(secret(key, options)) : null,
      setValueWithKeyAsync: async (text: string, key: string, options: object) =>
        void secrets.set(secret(key, options), text),
      deleteValueWithKeyAsync: async (key: string, options: object) =>
        void secrets.delete(secret(key, options, false)),
    },
    ExpoTaskManager: tasks,
    ExpoUpdates: { isEnabled: false, manifest: undefined, manifestString: undefined },
    ExponentConstants: { manifest: undefined },
    ExpoSharing: { shareAsync: async (uri: string) => void owner.handedOver.push(uri) },
    ExponentImagePicker: { launchCameraAsync: choose('camera'), launchImageLibraryAsync: choose('album') },
    FileSystem: {
      cacheDirectory: 'file:///cache/',
      documentDirectory: 'file:///documents/',
      FileSystemFile: Entry,
      FileSystemDirectory: Entry,
      FileSystemDownloadTask,
      FileSystemUploadTask,
    },
    ...pictures,
  }
}

/** What the views of Expo's modules tell. */
export const viewEvents: Record<string, object | undefined> = {
  ExpoCamera: {
    topCameraReady: { registrationName: 'onCameraReady' },
    topMountError: { registrationName: 'onMountError' },
    topBarcodeScanned: { registrationName: 'onBarcodeScanned' },
  },
}

export const nativeModules = (device: Device): Modules => ({
  ...reactModules(device),
  ...questions(device),
  ...expoModules(device),
})
