import { useEffect, useEffectEvent } from 'react'
import { contentOf } from '@/services/contentOf'
import { Farm } from '@/services/farm'

/** Tells the tracking what was seen or pressed on the storefront. */
export const plant = (name: string, method?: 'view' | 'click' | 'click-static', params?: object) =>
  Farm.plant({ key: `vell_app_${name}`, method, params })

/** Tells that a card shows, and again when it shows something else. Without a name there is nothing to tell. */
export function useViewPoint(name: string | false | 0 | null | undefined, params?: object | null) {
  const content = contentOf(params)
  const tell = useEffectEvent(() => {
    if (name) plant(name, 'view', params ?? undefined)
  })
  useEffect(() => tell(), [name, content])
}
