import { programOf } from '../program'
import type { AnalyticsSdk } from './types'

const program = () => programOf<AnalyticsSdk>('analyticsSdk')

const missing = async () => {
  throw new Error('统计服务不在此安装包内')
}

/** Without the SDK its start fails and what it is told is dropped. */
export const analyticsSdk: AnalyticsSdk = {
  getInfo: () => program()?.getInfo?.() ?? missing(),
  initSDK: (options) => program()?.initSDK?.(options) ?? missing(),
  onEvent: (key) => program()?.onEvent?.(key),
  onEventWithLabel: (key, label) => program()?.onEventWithLabel?.(key, label),
  onEventWithMap: (key, attributes) => program()?.onEventWithMap?.(key, attributes),
  onEventWithMapAndCount: (key, attributes, count) =>
    program()?.onEventWithMapAndCount?.(key, attributes, count),
  onPageStart: (page) => program()?.onPageStart?.(page),
  onPageEnd: (page) => program()?.onPageEnd?.(page),
}
