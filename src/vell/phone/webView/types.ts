import type { Ref } from 'react'
import type { Permission } from '../permissions'

export interface WebViewHandle {
  /** Hands a text to the page's listener, but only while a page of that origin is shown. */
  post(text: string, origin: string): void
  /** One step back among the pages shown here; false when there is none, or where only the user can do that. */
  goBack(): boolean
  reload(): void
}

/** The system's own code and words. A process that has ended gives neither. */
export interface LoadFailure {
  code?: number
  message?: string
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>
  address?: string
  /** Sent with the first load. */
  headers?: Record<string, string>
  userAgentSuffix?: string
  /** Runs in each page before the page's own scripts. The frames of a browser take none. */
  scriptBeforeLoad?: string
  /** The system's gestures for back and forward. */
  swipesBack?: boolean
  /** Sound and films may start by themselves, in their place on the page. */
  playsMedia?: boolean
  /** Who may use camera and microphone in a browser: pages of the address's own origin, or all that it leads to as well. */
  lendsCamera?: 'own' | 'all'
  /** What a page says, with the address or origin of that page. */
  onMessage(text: string, sender: string): void
  /** A page wants what the app may not use yet. Android goes on once this settles; all others ask by themselves. */
  onWish?(permissions: Permission[]): Promise<unknown>
  onLoadStart?(address: string): void
  onLoadEnd?(address: string): void
  /** The page's own title, where it can be read: frames of a browser keep it to themselves. */
  onTitle?(title: string): void
  onLoadFailure(failure: LoadFailure): void
  /** A link leads to a file for keeping. Without this iPhones show it, or do nothing; all others fetch it themselves. */
  onDownload?(address: string): void
  /** The system has ended the page to get its memory back. */
  onProcessGone?(): void
}
