import { useEffect, useState } from 'react'
import { View } from './View'
import type { ViewProps } from './View'
import { reaction } from './touch/strayPress'

type Props = ViewProps & {
  /** What can be chosen. */
  titles: readonly string[]
}

/**
 * Suggestions come over the next field while a thumb may be on its way there: until they can have been seen, that
 * field takes the press.
 */
export function Suggestions({ titles, ...props }: Props) {
  const [seen, setSeen] = useState<string>()
  const content = titles.join()
  useEffect(() => {
    const timer = setTimeout(() => setSeen(content), reaction)
    return () => clearTimeout(timer)
  }, [content])
  return <View testID="suggestions" pointerEvents={seen === content ? 'auto' : 'none'} {...props} />
}
