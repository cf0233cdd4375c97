export interface AnalyticsOptions {
  appKey: string
  channel: string
  debug: string
}

export interface AnalyticsSdk {
  getInfo(): Promise<Record<string, unknown>>
  initSDK(options: AnalyticsOptions): Promise<unknown>
  onEvent(key: string): void
  onEventWithLabel(key: string, label: string): void
  onEventWithMap(key: string, attributes: Record<string, unknown>): void
  onEventWithMapAndCount(key: string, attributes: Record<string, unknown>, count: number): void
  onPageStart(page: string): void
  onPageEnd(page: string): void
}
