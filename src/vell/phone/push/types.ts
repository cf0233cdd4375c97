export interface PushOptions {
  appKey: string
  channel: string
  production: 1 | 0
}

export interface PushNotification {
  /** "notificationArrived" when it is shown, another word when the user acts on it. */
  notificationEventType: string
  title?: string
  content?: string
  extras?: Record<string, string>
}

export interface AliasResult {
  sequence: number
  alias?: string
}

/** What the maker's push program offers. */
export interface PushProgram {
  setAuth(isAllowed: boolean): void
  init(options: PushOptions): void
  setAlias(sequence: number, alias: string): void
  deleteAlias(sequence: number): void
  getRegistrationId(): Promise<string>
  setBadge(count: number): void
  /**
   * The app listens once its user is known. A tap that has opened the app, or that comes while it starts, is to be kept
   * for that listener.
   */
  onNotification(listener: (notification: PushNotification) => void): void
  onAlias(listener: (result: AliasResult) => void): void
}
