import { useEffect } from 'react'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { routeMap } from '@/services/bridge/routeMap'
import type { ScreenProps } from '@/services/routes'
import { pageAddress, pathBelowBase } from './address'
import { olderPages } from './generations'
import { useLoginAtOpening } from './useLoginAtOpening'
import { WebHost } from './WebHost'

/** Shows one of the platform's older pages, or any address. */
export default function WebViewPage({ navigation, route }: ScreenProps<'/webview'>) {
  const { uri, nativeTitle } = route.params ?? {}
  const address = pageAddress(olderPages, uri, useLoginAtOpening())
  const path = pathBelowBase(olderPages, address)
  useEffect(() => {
    if (path) routeMap.addRoute(path, route.key)
  }, [path, route.key])

  return (
    <Page isWeb>
      {nativeTitle ? <Header title={nativeTitle} /> : null}
      <WebHost
        generation={olderPages}
        address={address}
        routeParams={route.params ?? {}}
        navigation={navigation}
        hasBar={Boolean(nativeTitle)}
      />
    </Page>
  )
}
