import { NavigationContainer, type Theme } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { ErrorBoundary } from '@common/components/ErrorBoundary'
import { onBackPress } from '@/device/backButton'
import { isAndroid } from '@/device/platform'
import type { ShellProperties } from '@/device/shell/types'
import { styleVariables } from '@/kit/css'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { Apis } from '@/services/apis'
import { provideNavigation } from '@/services/context'
import { jpushUtil } from '@/services/jpushUtil'
import '@/services/request'
import { createRoutes } from './createRoutes'
import { container, stackRouter, topNavigation } from './navigation'
import { routeTable } from './routeTable'
import { startPageTracking, trackPage } from './trackPage'

provideNavigation(topNavigation)
jpushUtil.setAuth(false) // until the user has agreed to the privacy terms

const Stack = createNativeStackNavigator()
const screens = createRoutes(routeTable)

const theme: Theme = {
  dark: false,
  colors: {
    primary: styleVariables.colorPrimary,
    background: styleVariables.colorFill1,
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

function goBackOnKey() {
  return onBackPress(() => {
    const canGoBack = topNavigation.canGoBack()
    if (canGoBack) topNavigation.goBack()
    return canGoBack
  })
}

export function App({ channel }: ShellProperties) {
  useEffect(() => {
    if (isAndroid && channel) Apis.APP_CHANNEL_ANDROID = channel
    startPageTracking(channel)
  }, [channel])
  useEffect(goBackOnKey, [])

  return (
    <ErrorBoundary>
      <SafeAreaProvider>
        <NavigationContainer
          ref={container}
          theme={theme}
          documentTitle={{ formatter: () => 'Quarlo' }}
          onReady={trackPage}
          onStateChange={trackPage}
        >
          <Stack.Navigator
            initialRouteName="/init-screen"
            UNSTABLE_router={stackRouter}
            screenOptions={{
              headerShown: false,
              animation: 'slide_from_right',
              animationTypeForReplace: 'push',
            }}
          >
            {screens.map((screen) => (
              <Stack.Screen key={screen.name} {...(screen as ScreenConfig)} />
            ))}
          </Stack.Navigator>
          <OverlayHost navigation={container} />
        </NavigationContainer>
      </SafeAreaProvider>
    </ErrorBoundary>
  )
}

type ScreenConfig = Parameters<typeof Stack.Screen>[0]
