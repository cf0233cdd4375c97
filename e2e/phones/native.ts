// What a phone gives to the app's script: what its native modules answer, as far as the app asks. One that is undefined
// is not there; what has no name here does nothing, and grants each permission.
import { randomUUID } from 'node:crypto'

export type Platform = 'android' | 'ios'

export type Device = {
  platform: Platform
  /** What the app has kept there since it ran last. */
  kept: Map<string, string>
  /** What the app looks for in its surroundings: settings, and makers' programs. */
  shell: object
  send: (url: string, options: RequestInit) => Promise<Response>
  /** Hears what would end the app. */
  report: (fault: string) => void
}

export type Modules = Record<string, object | undefined>
type Tell<Value> = (value: Value) => void
type Done = (error: null, value?: unknown) => void

export const size = { width: 375, height: 812 }
const screen = { ...size, scale: 3, fontScale: 1 }
const here = () => ({ coords: { latitude: 30.5, longitude: 114.3, accuracy: 5 }, timestamp: Date.now() })
/** Where any view stands, for whoever asks. */
const place = [0, 0, size.width, 100]
const insets = { top: 24, bottom: 20, left: 0, right: 0 }

const granted = async () => ({
  granted: true,
  canAskAgain: true,
  status: 'granted',
  ios: { accuracy: 'full' },
})

/** What a function does that the modules below don't name. */
export const unnamed = (name: string) => {
  if (/PermissionsAsync$/.test(name)) return granted
  return /Async$/.test(name) ? async () => undefined : () => undefined
}

/** React Native's own modules, and those of packages that are made in the same way. */
function reactModules({ platform, kept, report }: Device): Modules {
  const no = (tell: Tell<boolean>) => tell(false)
  return {
    AccessibilityInfo: { isReduceMotionEnabled: no },
    AccessibilityManager: { getCurrentReduceMotionState: no },
    AppState: {
      initialAppState: 'active',
      getCurrentAppState: (tell: Tell<object>) => tell({ app_state: 'active' }),
    },
    DeviceInfo: {
      Dimensions: { window: screen, screen, windowPhysicalPixels: screen, screenPhysicalPixels: screen },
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
    IntentAndroid: { getInitialURL: async () => null },
    LinkingManager: { getInitialURL: async () => null },
    [platform === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
      startAnimatingNode: (_id: number, _node: number, { toValue = 0 }, end?: Tell<object>) =>
        void setTimeout(() => end?.({ finished: true, value: toValue }), 5),
      getValue: (_node: number, tell: Tell<number>) => tell(0),
    },
    NativeDOMCxx: {
      linkRootNode: () => ({}),
      measure: (_view: unknown, tell: Tell<number>) => Reflect.apply(tell, undefined, [...place, 0, 0]),
      measureInWindow: (_view: unknown, tell: Tell<number>) => Reflect.apply(tell, undefined, place),
      getBoundingClientRect: () => place,
    },
    PermissionsAndroid: { checkPermission: async () => true },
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
    RNDeviceInfo: { appVersion: '6.1.3' },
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
const files = new Map([[photo.uri, 'a photo']])

/** Files and folders alike. */
class Entry extends Emitter {
  constructor(readonly uri: string) {
    super()
  }
  get exists() {
    return files.has(this.uri)
  }
  get size() {
    return files.get(this.uri)?.length ?? 0
  }
  validatePath() {}
  listAsRecords() {
    return []
  }
}

function expoModules({ send }: Device): Modules {
  const secrets = new Map<string, string>()

  class NativeResponse extends Emitter {
    reply = new Response()
    get _rawHeaders() {
      return [...this.reply.headers]
    }
    get status() {
      return this.reply.status
    }
    text() {
      return this.reply.text()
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

  const image = Object.assign(new Emitter(), photo, { saveAsync: async () => photo })
  const editing = Object.assign(new Emitter(), { resize: () => editing, renderAsync: async () => image })

  return {
    ExpoCamera: { ViewPrototypes: { ExpoCamera: { takePicture: async () => photo } } },
    ExpoCrypto: { randomUUID },
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExpoGo: undefined,
    ExpoImage: { loadAsync: async () => image },
    ExpoImageManipulator: { manipulate: () => editing },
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
    ExponentImagePicker: { launchCameraAsync: async () => ({ canceled: false, assets: [photo] }) },
    FileSystem: { FileSystemFile: Entry, FileSystemDirectory: Entry, FileSystemUploadTask },
  }
}

/** What the views of Expo's modules tell. */
export const viewEvents: Record<string, object | undefined> = {
  ExpoCamera: { topCameraReady: { registrationName: 'onCameraReady' } },
}

export const nativeModules = (device: Device): Modules => ({
  ...reactModules(device),
  ...expoModules(device),
})
