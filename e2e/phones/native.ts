// What a phone gives to the app's script: what its native modules answer, as far as the app asks. One that is undefined
// is not there; what has no name here does nothing, and grants each permission.
import { randomUUID } from 'node:crypto'

export type Platform = 'android' | 'ios'

/** Who holds it, as far as the system itself has to do with him. */
export type Owner = {
  /** What the app may do. Asked for more he refuses, or lets the question stand there for ever. */
  permissions: 'granted' | 'refused' | 'open'
  /** The system's own alert: what its buttons do, by their names. */
  alert?: Record<string, () => void>
  copied: string
  /** What his camera sees, and his album holds. */
  photo: string
  /** What was handed to other programs. */
  handedOver: string[]
  /** How Android draws the clock, as the app has asked; iPhones ask the screen on top. */
  clock?: string
}

export type Device = {
  platform: Platform
  /** What the app has kept there since it ran last. */
  kept: Map<string, string>
  /** What the app looks for in its surroundings: settings, and makers' programs. */
  shell: object
  send: (url: string, options: RequestInit) => Promise<Response>
  owner: Owner
  /** Hears what would end the app. */
  report: (fault: string) => void
}

export type Modules = Record<string, object | undefined>
type Tell<Value> = (value: Value) => void
type Done = (error: null, value?: unknown) => void

export const size = { width: 375, height: 812 }
const screen = { ...size, scale: 3, fontScale: 1 }
const pixels = { ...screen, width: 3 * size.width, height: 3 * size.height }
const here = () => ({ coords: { latitude: 30.5, longitude: 114.3, accuracy: 5 }, timestamp: Date.now() })
const insets = { top: 24, bottom: 20, left: 0, right: 0 }

const never = () => new Promise<never>(() => undefined)

/** What a function does that the modules below don't name. */
export const unnamedOn =
  ({ owner }: Device) =>
  (name: string) => {
    if (!/Async$/.test(name)) return () => undefined
    if (!/PermissionsAsync$/.test(name)) return async () => undefined
    return async () => {
      const granted = owner.permissions === 'granted'
      if (owner.permissions === 'open' && name.startsWith('request')) return never()
      const status = granted ? 'granted' : owner.permissions === 'open' ? 'undetermined' : 'denied'
      return { granted, status, canAskAgain: status !== 'denied', ios: { accuracy: 'full' } }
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
function questions({ owner }: Device): Modules {
  const sides = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }
  const answer = async () => {
    if (owner.permissions === 'open') return never()
    return owner.permissions === 'granted' ? 'granted' : 'denied'
  }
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
      checkPermission: async () => owner.permissions === 'granted',
      requestPermission: answer,
      requestMultiplePermissions: async (names: string[]) => {
        const given = await answer()
        return Object.fromEntries(names.map((name) => [name, given]))
      },
    },
  }
}

/** React Native's own modules, and those of packages that are made in the same way. */
function reactModules(device: Device): Modules {
  const { platform, kept, owner, report } = device
  const no = (tell: Tell<boolean>) => tell(false)
  return {
    AccessibilityInfo: { isReduceMotionEnabled: no },
    AccessibilityManager: { getCurrentReduceMotionState: no },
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
    ImageMarker: {
      markWithText: async ({ watermarkTexts }: { watermarkTexts: { text: string }[] }) => {
        const stamped = '/cache/stamped.jpg'
        files.set(`file://${stamped}`, ['a photo', ...watermarkTexts.map(({ text }) => text)].join('\n'))
        return stamped
      },
    },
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
    ReactNativeBlobUtil: { presentPreview: async (uri: string) => void device.owner.handedOver.push(uri) },
    RNDeviceInfo: { appVersion: '6.2.0' },
    RNCGeolocation: { getCurrentPosition: (_options: object, tell: Tell<object>) => tell(here()) },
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

/** What each of Expo's modules, and each object of theirs, can do. */
export class Emitter {
  addListener() {
    return { remove() {} }
  }
  release() {}
}

/** What the camera sees, and the files of the phone by their addresses. */
const photo = { uri: 'file:///cache/photo.jpg', width: 3000, height: 4000 }
const files = new Map<string, string>()

/** Files and folders alike. */
class Entry extends Emitter {
  constructor(public uri: string) {
    super()
  }
  get exists() {
    return files.has(this.uri)
  }
  get size() {
    return files.get(this.uri)?.length ?? 0
  }
  validatePath() {}
  create() {}
  delete() {
    files.delete(this.uri)
  }
  async move(to: Entry) {
    files.set(to.uri, files.get(this.uri) ?? '')
    files.delete(this.uri)
    this.uri = to.uri
  }
  async text() {
    return files.get(this.uri) ?? ''
  }
  listAsRecords() {
    return []
  }
}

function expoModules({ platform, owner, send }: Device): Modules {
  const secrets = new Map<string, string>()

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
      { uri }: Entry,
      { httpMethod, headers }: { httpMethod: string; headers: HeadersInit },
    ) {
      const answer = await send(url, { method: httpMethod, headers, body: files.get(uri) })
      return { status: answer.status, headers: Object.fromEntries(answer.headers) }
    }
  }

  class FileSystemDownloadTask extends Emitter {
    async start(url: string, { uri }: Entry, { headers }: { headers?: HeadersInit }) {
      const reply = await send(url, { headers })
      if (!reply.ok) throw new Error(`Status ${reply.status}`)
      files.set(uri, await reply.text())
      return uri
    }
  }

  const image = Object.assign(new Emitter(), photo, { saveAsync: async () => photo })
  const editing = Object.assign(new Emitter(), {
    crop: () => editing,
    resize: () => editing,
    renderAsync: async () => image,
  })

  const shoot = async () => {
    files.set(photo.uri, owner.photo)
    return photo
  }
  const choose = async () => ({ canceled: false, assets: [await shoot()] })

  return {
    ExpoCamera: { ViewPrototypes: { ExpoCamera: { takePicture: shoot } } },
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
    ExpoImage: { loadAsync: async () => image },
    ExpoImageManipulator: { manipulate: () => editing },
    ExpoIntentLauncher: {
      startActivity: async (_action: string, { data }: { data: string }) => void owner.handedOver.push(data),
    },
    ExpoLocation: {
      hasServicesEnabledAsync: async () => true,
      getLastKnownPositionAsync: async () => here(),
    },
    ExpoObserve: undefined,
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (text: string, key: string) => void secrets.set(key, text),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    },
    ExpoUpdates: { isEnabled: false, manifest: undefined, manifestString: undefined },
    ExponentConstants: { manifest: undefined },
    ExpoSharing: { shareAsync: async (uri: string) => void owner.handedOver.push(uri) },
    ExponentImagePicker: { launchCameraAsync: choose, launchImageLibraryAsync: choose },
    FileSystem: {
      cacheDirectory: 'file:///cache/',
      documentDirectory: 'file:///documents/',
      FileSystemFile: Entry,
      FileSystemDirectory: Entry,
      FileSystemDownloadTask,
      FileSystemUploadTask,
    },
  }
}

/** What the views of Expo's modules tell. */
export const viewEvents: Record<string, object | undefined> = {
  ExpoCamera: {
    topCameraReady: { registrationName: 'onCameraReady' },
    topBarcodeScanned: { registrationName: 'onBarcodeScanned' },
  },
}

export const nativeModules = (device: Device): Modules => ({
  ...reactModules(device),
  ...questions(device),
  ...expoModules(device),
})
