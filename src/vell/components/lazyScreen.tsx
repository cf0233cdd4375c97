import { useEffect, useState, type ComponentType } from 'react'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { Spinner } from '@/kit/Spinner'
import { Toast } from '@/services/overlays'
import { NO_CONNECTION } from '@/services/request/exchange'
import type { ScreenLoader, ScreenProps } from '@/services/routes'
import { NoConnection } from './NoConnection'

/** Shows itself only when a screen's file takes long to arrive; whoever has waited enough can go back. */
function Waiting({ canLeave }: { canLeave: boolean }) {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), 300)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Page style="items-center justify-center">
      {isLong && canLeave && <Header mode="transparent" />}
      {isLong && <Spinner />}
    </Page>
  )
}

const files = new WeakMap<ScreenLoader, ComponentType<never>>()

/** Loads a screen's file; afterwards the screen is drawn at once. */
export async function fetchScreen(load: ScreenLoader) {
  files.set(load, (await load()).default)
}

/**
 * Loads a screen's file when it is first shown. React's own `lazy` would hold every new screen back for 300 ms. A
 * file that did not arrive on a weak network is asked for again when the screen is opened again.
 */
export function lazyScreen<Props extends ScreenProps = ScreenProps>(
  load: ScreenLoader,
): ComponentType<Props> {
  const file = () => files.get(load) as ComponentType<Props> | undefined
  return function LazyScreen(props) {
    const [Content, setContent] = useState(file)
    const [isMissing, setIsMissing] = useState(false)
    const { navigation } = props
    useEffect(() => {
      if (Content || isMissing) return
      let isLeft = false
      const show = () => setContent(file)
      fetchScreen(load).then(show, (error) => {
        if (__DEV__) console.log(error)
        if (isLeft) return
        setIsMissing(true)
        if (!navigation.canGoBack()) return
        Toast.show(NO_CONNECTION)
        navigation.goBack()
      })
      return () => {
        isLeft = true
      }
    }, [Content, isMissing, navigation])
    if (Content) return <Content {...props} />
    if (isMissing) return <NoConnection retry={() => setIsMissing(false)} />
    // A tab is left by the bar beneath it.
    return <Waiting canLeave={props.route.name.startsWith('/') && navigation.canGoBack()} />
  }
}
