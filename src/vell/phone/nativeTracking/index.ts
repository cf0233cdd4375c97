import { NativeModules } from 'react-native'
import { programOf } from '../program'

interface TrackingModule {
  start(): void
  logAction(action: string): void
}

const module = () =>
  programOf<TrackingModule>('nativeTracking') ??
  (NativeModules.RNTrackingModule as TrackingModule | undefined)

/** The native shell's own tracking; nothing happens in a shell without it. */
export const OVTracking: TrackingModule = {
  start: () => module()?.start?.(),
  logAction: (action) => module()?.logAction?.(action),
}
