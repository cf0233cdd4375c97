import type { NetInfoState } from '@react-native-community/netinfo'
import { PixelRatio } from 'react-native'
import type { DeviceInfo, Memory, Network } from './types'

export const getAppVersion = async () => (await import('react-native-device-info')).getVersion()

export async function getDeviceInfo(): Promise<DeviceInfo> {
  const device = await import('react-native-device-info')
  return {
    model: device.getModel(),
    brand: device.getBrand(),
    systemVersion: device.getSystemVersion(),
    uniqueId: await device.getUniqueId(),
    appVersion: device.getVersion(),
    fontScale: PixelRatio.getFontScale(),
    pixelRatio: PixelRatio.get(),
  }
}

const read = (state: NetInfoState): Network => ({
  type: state.type,
  cellular: (state.type === 'cellular' && state.details.cellularGeneration) || '',
})

async function loadNetInfo() {
  const netInfo = await import('@react-native-community/netinfo')
  // To see whether it is online, an iPhone would load one of Google's pages again and again, which China can't reach.
  netInfo.configure({ reachabilityShouldRun: () => false })
  return netInfo
}

let loaded: ReturnType<typeof loadNetInfo> | undefined
const netInfo = () => (loaded ??= loadNetInfo())

export async function getNetwork() {
  const { fetch } = await netInfo()
  return read(await fetch())
}

/** Hears the connection at once and after each change. */
export function onNetwork(listener: (network: Network) => void) {
  let isOver = false
  let stop = () => {
    isOver = true
  }
  void netInfo().then(({ addEventListener }) => {
    if (!isOver) stop = addEventListener((state) => listener(read(state)))
  })
  return () => stop()
}

export async function getMemory(): Promise<Memory> {
  const device = await import('react-native-device-info')
  const [used, total] = await Promise.all([device.getUsedMemory(), device.getTotalMemory()])
  if (total <= 0) throw new Error('无法读取内存信息')
  return { used, total }
}
