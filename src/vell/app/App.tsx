import {
  BaseNavigationContainer,
  LinkingContext,
  type NavigationContainerRef,
  type ParamListBase,
  type Theme,
} from '@react-navigation/native'
import { useEffect, useLayoutEffect, useState } from 'react'
import { ErrorBoundary } from '@common/components/ErrorBoundary'
import { onBackPress } from '@/phone/backButton'
import '@/components/business/fieldTypes/formItems'
import '@/components/business/fieldTypes/fieldTypes'
import { isIOS } from '@/phone/platform'
import type { ShellProperties } from '@/phone/shell/types'
import { Column } from '@/kit/Column'
import { createStack } from '@/kit/stack/createStack'
import { styleVariables } from '@/kit/css'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { backEdge } from '@/kit/touch/strips'
import { SafeArea } from '@/kit/SafeArea'
import { TextSize } from '@/kit/TextSize'
import { afterPaint } from '@/services/afterPaint'
import { Apis } from '@/services/apis'
import { provideNavigation } from '@/services/context'
import { jpushUtil } from '@/services/jpushUtil'
import '@/services/request'
import type { RouteEntry } from '@/services/routes'
import { createRoutes } from './createRoutes'
import { container, stackRouter, topNavigation } from './navigation'
import { modalRoutes } from './modalRoutes'
import { rootRoutes } from './rootRoutes'
import { pageRoutes } from './routeTable'
import { SharedHosts } from './SharedHosts'
import { FirstLink } from './start/FirstLink'
import { fetchWidgets, firstRoute } from './start/firstRoute'
import './login/Login' // what the app starts with comes with its first file
import './start/InitScreen'
import { TestTools } from './TestTools'
import { PageTracking, trackPage } from './trackPage'

/** The first screen's route: mostly known before the first drawing, which then shows that screen already. */
let knownRoute: string | undefined
const findRoute = () => firstRoute().then((route) => (knownRoute = route))
let first: ReturnType<typeof findRoute> | undefined = findRoute()
const beginRoute = () => (first ??= findRoute())
/**
 * Android may close the app's window and open a new one while the same JavaScript runs on. By then somebody may have logged in
 * or out.
 */
const forgetRoute = () => void (knownRoute = first = undefined)
provideNavigation(topNavigation)

/** Android may close the old window after the new one has opened: by then `container` holds the new navigator, which stays. */
function holdNavigator(navigator: NavigationContainerRef<ParamListBase> | null) {
  container.current = navigator
  return () => {
    if (container.current === navigator) container.current = null
  }
}

jpushUtil.setAuth(false) // until the user has agreed to the privacy terms

const Stack = createStack()
/** Written as one condition, so that other builds leave the developers' pages out altogether. */
const showcase: Record<string, RouteEntry> =
  process.env.EXPO_PUBLIC_APP_ENV === 'dev'
    ? {
        '/showcase/kit': { component: () => import('@/kit/showcase') },
        '/showcase': { component: () => import('@/components/showcase') },
      }
    : {}

/** The login and what it opens: enough for its first moment on the screen. The others follow at once. */
const loginScreens = createRoutes({ ...rootRoutes, ...modalRoutes })
let otherScreens: typeof loginScreens | undefined

function allScreens() {
  otherScreens ??= createRoutes({ ...pageRoutes, ...showcase })
  return [...loginScreens, ...otherScreens]
}

const theme: Theme = {
  dark: false,
  colors: {
    primary: styleVariables.colorPrimary,
    background: styleVariables.colorFill2,
    card: styleVariables.colorWhite,
    text: styleVariables.color1,
    border: styleVariables.colorBorder,
    notification: styleVariables.colorDanger,
  },
  fonts: {
    regular: { fontFamily: 'System', fontWeight: '400' },
    medium: { fontFamily: 'System', fontWeight: '500' },
    bold: { fontFamily: 'System', fontWeight: '600' },
    heavy: { fontFamily: 'System', fontWeight: '700' },
  },
}

/** The app opens links itself, and params never stand in an address. */
const noLinking = { options: undefined }

function goBackOnKey() {
  return onBackPress(() => {
    const canGoBack = topNavigation.canGoBack()
    if (canGoBack) topNavigation.goBack()
    return canGoBack
  })
}

export function App({ channel }: ShellProperties) {
  const [initialRoute, setInitialRoute] = useState(() => knownRoute)
  const [isWhole, setIsWhole] = useState(initialRoute !== '/login')
  useEffect(() => {
    void beginRoute().then(setInitialRoute)
    return forgetRoute
  }, [])
  useEffect(() => {
    if (!isIOS && channel) Apis.APP_CHANNEL_ANDROID = channel
  }, [channel])
  useLayoutEffect(goBackOnKey, []) // before any screen adds its own: the last one to be added is asked first
  useEffect(() => void afterPaint(() => setIsWhole(true)), [])
  useEffect(() => {
    if (initialRoute) void fetchWidgets()
  }, [initialRoute])

  if (!initialRoute) return null
  return (
    <TextSize>
      <ErrorBoundary>
        <SafeArea>
          <Column>
            <LinkingContext value={noLinking}>
              <BaseNavigationContainer ref={holdNavigator} theme={theme} onStateChange={trackPage}>
                <Stack.Navigator
                  initialRouteName={initialRoute}
                  UNSTABLE_router={stackRouter}
                  screenOptions={{
                    headerShown: false,
                    animation: 'slide_from_right',
                    animationTypeForReplace: 'push',
                    // Else iPhones from iOS 26 on take a swipe to the right anywhere, also on a slide or a map.
                    gestureResponseDistance: { end: backEdge },
                  }}
                >
                  {(isWhole ? allScreens() : loginScreens).map((screen) => (
                    <Stack.Screen key={screen.name} {...(screen as ScreenConfig)} />
                  ))}
                </Stack.Navigator>
                {isWhole && (
                  <>
                    <PageTracking channel={channel} />
                    <FirstLink />
                    <SharedHosts />
                    <TestTools />
                    <OverlayHost navigation={container} />
                  </>
                )}
              </BaseNavigationContainer>
            </LinkingContext>
          </Column>
        </SafeArea>
      </ErrorBoundary>
    </TextSize>
  )
}

type ScreenConfig = Parameters<typeof Stack.Screen>[0]
