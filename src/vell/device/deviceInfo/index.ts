import type { NetworkState } from 'expo-network'
import { PixelRatio, Platform } from 'react-native'
import type { DeviceInfo, Memory, Network } from './types'

const uniqueId = async () => {
  const Application = await import('expo-application')
  return Platform.OS === 'android' ? Application.getAndroidId() : await Application.getIosIdForVendorAsync()
}

export async function getAppVersion() {
  const { nativeApplicationVersion } = await import('expo-application')
  return nativeApplicationVersion ?? ''
}

export async function getDeviceInfo(): Promise<DeviceInfo> {
  const Device = await import('expo-device')
  return {
    model: Device.modelName ?? '',
    brand: Device.brand ?? '',
    systemVersion: Device.osVersion ?? '',
    uniqueId: (await uniqueId()) ?? '',
    appVersion: await getAppVersion(),
    fontScale: PixelRatio.getFontScale(),
    pixelRatio: PixelRatio.get(),
    macAddress: '',
  }
}

const read = ({ type }: NetworkState): Network => ({ type: (type ?? 'unknown').toLowerCase(), cellular: '' })

export async function getNetwork() {
  const { getNetworkStateAsync } = await import('expo-network')
  return read(await getNetworkStateAsync())
}

/** Hears the connection at once and after each change. */
export function onNetwork(listener: (network: Network) => void) {
  let subscription: { remove(): void } | undefined
  let isOver = false
  void import('expo-network').then(async ({ addNetworkStateListener, getNetworkStateAsync }) => {
    if (isOver) return
    subscription = addNetworkStateListener((state) => listener(read(state)))
    const now = await getNetworkStateAsync()
    if (!isOver) listener(read(now))
  })
  return () => {
    isOver = true
    subscription?.remove()
  }
}

export async function getMemory(): Promise<Memory> {
  throw new Error('无法读取内存信息')
}
