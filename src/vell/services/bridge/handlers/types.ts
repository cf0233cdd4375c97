import { context, type AppNavigation } from '../../context'
import { isRecord } from '../../isRecord'
import type { ScreenNavigation } from '../../routes'
import type { pickAndStore } from '../../upload'

/** What a handler knows of the screen that shows the page. */
export type Host = {
  /** Of the screen; a page inside another screen has none of its own. */
  navigation?: AppNavigation & Partial<Pick<ScreenNavigation, 'isFocused'>>
  routeParams: object
  /** Uploads for the page. What this asks the user shows over that page only. */
  upload: typeof pickAndStore
  /** What the page has set for this type of message. */
  options?: unknown
  /** To the page, under the type of its request. */
  answer: (data?: unknown) => void
  post: (type: string, data?: unknown) => void
}

export type Handler = (data: unknown, host: Host) => unknown

export const navigationOf = async ({ navigation }: Host) => navigation ?? (await context()).navigation

/** For messages that say nothing without their data. */
export const withData =
  <Data extends object>(handle: (data: Partial<Data>, host: Host) => unknown): Handler =>
  (data, host) =>
    isRecord(data) ? handle(data as Partial<Data>, host) : undefined
