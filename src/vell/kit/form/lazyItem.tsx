import { useEffect, useState } from 'react'
import type { ReactNode } from 'react'
import { RetryLink } from '../parts/RetryLink'
import { View } from '../View'

type Item<Props> = (props: Props) => ReactNode

/**
 * A form item whose file arrives when a form first shows one. React's own `lazy` would hold the whole form back
 * for 300 ms.
 */
export function lazyItem<Props extends object>(load: () => Promise<Item<Props>>): Item<Props> {
  let loaded: Item<Props> | undefined
  return function LazyItem(props) {
    const [Item, setItem] = useState(() => loaded)
    const [hasFailed, setHasFailed] = useState(false)
    useEffect(() => {
      if (Item || hasFailed) return
      const show = (item: Item<Props>) => {
        loaded = item
        setItem(() => item)
      }
      load().then(show, () => setHasFailed(true))
    }, [Item, hasFailed])

    if (Item) return <Item {...props} />
    return (
      <View style="min-height-24 justify-center">
        {hasFailed ? <RetryLink onPress={() => setHasFailed(false)} /> : null}
      </View>
    )
  }
}
