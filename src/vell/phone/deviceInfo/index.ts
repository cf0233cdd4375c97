import type { NetInfoState } from '@react-native-community/netinfo'
import { PixelRatio } from 'react-native'
import type { DeviceInfo, Memory, Network } from './types'

export const getAppVersion = async () => (await import('react-native-device-info')).getVersion()

export async function getDeviceInfo(): Promise<DeviceInfo> {
  const device = await import('react-native-device-info')
  const [uniqueId, macAddress] = await Promise.all([
    device.getUniqueId(),
    device.getMacAddress().catch(() => ''),
  ])
  return {
    model: device.getModel(),
    brand: device.getBrand(),
    systemVersion: device.getSystemVersion(),
    uniqueId,
    appVersion: device.getVersion(),
    fontScale: PixelRatio.getFontScale(),
    pixelRatio: PixelRatio.get(),
    macAddress,
  }
}

const read = (state: NetInfoState): Network => ({
  type: state.type,
  cellular: (state.type === 'cellular' && state.details.cellularGeneration) || '',
})

export async function getNetwork() {
  const { fetch } = await import('@react-native-community/netinfo')
  return read(await fetch())
}

/** Hears the connection at once and after each change. */
export function onNetwork(listener: (network: Network) => void) {
  let isOver = false
  let stop = () => {
    isOver = true
  }
  void import('@react-native-community/netinfo').then(({ addEventListener }) => {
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
