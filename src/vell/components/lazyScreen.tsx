import { use, useEffect, useState, type ComponentType, type ReactElement, type ReactNode } from 'react'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScreenTitle } from '@/kit/shared/screenTitle'
import { StandInCards } from '@/kit/Skeleton'
import { Spinner } from '@/kit/Spinner'
import { NO_CONNECTION, OUTDATED } from '@/phone/noConnection'
import type { ScreenLoader, ScreenProps } from '@/services/routes'
import { NoConnection } from './NoConnection'

/** True after 300 ms: for shorter waits a placeholder would only flash up. */
function useIsLong() {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), 300)
    return () => clearTimeout(timer)
  }, [])
  return isLong
}

/** The first tab of a home is given the home's own bar. */
type LazyProps = ScreenProps & { homeHeader?: ReactElement }

type FrameProps = LazyProps & { children?: ReactNode }

/** A screen whose file is still loading: its bar with the way back, and after a moment a placeholder. */
function Frame({ navigation, route, homeHeader, children }: FrameProps) {
  const isLong = useIsLong()
  const title = use(ScreenTitle)
  // A tab needs no way back: the tab bar leads elsewhere.
  const isTab = !route.name.startsWith('/')
  const canLeave = !isTab && navigation.canGoBack()
  const header = title === undefined ? homeHeader : <Header Left={canLeave ? undefined : null} />
  if (header || isTab) {
    return (
      <Page>
        {header}
        {children ?? (isLong && <StandInCards />)}
      </Page>
    )
  }
  return (
    // A dialog lets the screen beneath it show through.
    <Page style="items-center justify-center bg-transparent">
      {children ?? (isLong && <Spinner />)}
      {isLong && canLeave ? <Header mode="transparent" /> : null}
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
 * file that did not arrive on a weak network can be asked for again.
 */
export function lazyScreen<Props extends LazyProps = ScreenProps>(
  load: ScreenLoader,
  StandIn: ComponentType<FrameProps> = Frame,
): ComponentType<Props> {
  const file = () => files.get(load) as ComponentType<Props> | undefined
  return function LazyScreen(props) {
    const [Content, setContent] = useState(file)
    const [loss, setLoss] = useState<string>()
    useEffect(() => {
      if (Content || loss) return
      fetchScreen(load).then(
        () => setContent(file),
        (error: Error) => {
          if (__DEV__) console.log(error)
          setLoss(error.message === OUTDATED ? OUTDATED : NO_CONNECTION)
        },
      )
    }, [Content, loss])
    if (Content) return <Content {...props} />
    return (
      <StandIn {...props}>{loss && <NoConnection reason={loss} retry={() => setLoss(undefined)} />}</StandIn>
    )
  }
}
