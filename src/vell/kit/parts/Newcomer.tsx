import { useRef } from 'react'
import { View } from '../View'
import type { ViewHandle, ViewProps } from '../View'
import { useNoteChange } from './strayPress'

/** What comes or goes in a screen that stands already: no press counts there before it can have been seen. */
export function Newcomer(props: Omit<ViewProps, 'ref' | 'onPress'>) {
  const view = useRef<ViewHandle>(null)
  useNoteChange(view)
  return <View ref={view} {...props} />
}
