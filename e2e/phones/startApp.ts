// Starts the script that the Android or iOS app carries, on a phone that answers it.
import { Engine } from './engine'
import { Emitter, nativeModules, unnamedOn, viewEvents, type Device } from './native'
import { Screen } from './Screen'

type Callable = Record<string, (...data: unknown[]) => void>

export function startApp(device: Device) {
  const engine = new Engine(device.report)
  const screen = new Screen(engine, device.platform)
  const modules = engine.modules({ ...nativeModules(device), NativeDOMCxx: screen.places }, unnamedOn(device))
  const callable: Record<string, () => Callable> = {}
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
    /** What the system tells the whole app. */
    tell: (event: string, data?: object) =>
      engine.guard(() => callable.RCTDeviceEventEmitter!().emit!(event, data)),
    stop() {
      engine.stop()
      screen.layout.free()
    },
  }
}
