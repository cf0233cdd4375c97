import { useEffect } from 'react'
import type { ShellProperties } from '@/phone/shell/types'
import { Farm } from '@/services/farm'
import { omega } from '@/services/omega'
import { container } from './navigation'

/** Names the page in sight for the analytics: a web page by its address, a screen by its route. */
function pageKey() {
  const route = container.getCurrentRoute()
  const { uri } = (route?.params ?? {}) as { uri?: unknown }
  return typeof uri === 'string' && uri ? uri : route?.name
}

let page: string | undefined

export function trackPage() {
  const next = pageKey()
  if (!next || next === page) return
  const last = page
  page = next
  if (last) omega.onPageEnd(last)
  omega.onPageStart(next)
}

/** Starts the analytics, which clears their common data: this must happen before a loaded user is entered there. */
export function PageTracking({ channel = '' }: ShellProperties) {
  useEffect(() => {
    Farm.digPure({ app: 'h-varro-app', limit: 1, d_chn: channel })
    trackPage()
  }, [channel])
  return null
}
