import { PixelRatio } from 'react-native'
import { getText, setText } from '../keyValueStore'
import { randomId } from '../randomId'
import type { DeviceInfo, Memory, Network } from './types'

/** Not in every browser. */
interface Connection extends EventTarget {
  type?: string
  effectiveType?: string
}

const connection = () => (navigator as { connection?: Connection }).connection

async function uniqueId() {
  const kept = await getText('DEVICE_ID')
  if (kept) return kept
  const id = randomId()
  await setText('DEVICE_ID', id)
  return id
}

export async function getAppVersion() {
  const { default: Constants } = await import('expo-constants')
  return Constants.expoConfig?.version ?? ''
}

export async function getDeviceInfo(): Promise<DeviceInfo> {
  const [, brand = '', version = ''] =
    /(Edg|Firefox|Chrome|Version)\/([\d.]+)/.exec(navigator.userAgent) ?? []
  return {
    model: /Android|iPhone|iPad|Windows|Macintosh|Linux/.exec(navigator.userAgent)?.[0] ?? '',
    brand: brand === 'Version' ? 'Safari' : brand,
    systemVersion: version,
    uniqueId: await uniqueId(),
    appVersion: await getAppVersion(),
    fontScale: PixelRatio.getFontScale(),
    pixelRatio: PixelRatio.get(),
  }
}

function read(): Network {
  if (!navigator.onLine) return { type: 'none', cellular: '' }
  const type = connection()?.type ?? 'unknown'
  return { type, cellular: type === 'cellular' ? (connection()?.effectiveType ?? '') : '' }
}

export const getNetwork = async () => read()

/** Hears the connection at once and after each change. */
export function onNetwork(listener: (network: Network) => void) {
  const hear = () => listener(read())
  const first = setTimeout(hear)
  window.addEventListener('online', hear)
  window.addEventListener('offline', hear)
  connection()?.addEventListener('change', hear)
  return () => {
    clearTimeout(first)
    window.removeEventListener('online', hear)
    window.removeEventListener('offline', hear)
    connection()?.removeEventListener('change', hear)
  }
}

/** Only some browsers tell, and only of the page's own memory. */
export async function getMemory(): Promise<Memory> {
  const memory = (performance as { memory?: { usedJSHeapSize: number; jsHeapSizeLimit: number } }).memory
  if (!memory) throw new Error('无法读取内存信息')
  return { used: memory.usedJSHeapSize, total: memory.jsHeapSizeLimit }
}
