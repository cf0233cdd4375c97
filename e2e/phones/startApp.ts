// Starts the script that the Android or iOS app carries, on a phone that answers it.
import { Engine } from './engine'
import { at, nativeModules, unnamedOn, viewEvents, type Device } from './native'
import { Screen } from './Screen'
import { Emitter } from './storage'

type Callable = Record<string, (...data: unknown[]) => void>

export function startApp(around: Omit<Device, 'tell'>) {
  const engine = new Engine(around.report)
  const callable: Record<string, () => Callable> = {}
  const tell = (event: string, data?: object) =>
    engine.guard(() => callable.RCTDeviceEventEmitter!().emit!(event, data))
  const device: Device = { ...around, tell }
  const screen = new Screen(engine, device.platform, () => !device.owner.isCameraTaken)
  const modules = engine.modules({ ...nativeModules(device), NativeDOMCxx: screen.places }, unnamedOn(device))
  Object.assign(engine.global, {
    ...device.shell,
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$registerCallableModule: (name: string, get: () => Callable) => void (callable[name] = get),
    __turboModuleProxy: (name: string) => modules[name],
    nativeModuleProxy: modules,
    nativeFabricUIManager: screen.manager,
    expo: {
      EventEmitter: Emitter,
      NativeModule: Emitter,
      SharedObject: Emitter,
      SharedRef: Emitter,
      modules,
      getViewConfig: (name: string) => ({ validAttributes: {}, directEventTypes: viewEvents[name] ?? {} }),
    },
  })
  engine.run(device.platform)
  callable.AppRegistry!().runApplication!('vell', { rootTag: 1, initialProps: {}, fabric: true })
  return {
    screen,
    tell,
    /** The phone has come to another place, and tells who follows it. */
    move: (reading: ReturnType<typeof at>) => device.follower?.(reading),
    stop() {
      engine.stop()
      screen.layout.free()
    },
  }
}
