import type { Ref } from 'react'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { pageAddress } from './address'
import { newerPages } from './generations'
import { useLoginAtOpening } from './useLoginAtOpening'
import { WebHost, type WebHostHandle } from './WebHost'

/** A screen has a route; another screen that shows a page among its content gives a `uri`. */
type Props = Partial<ScreenProps<'/single-webview'>> & { uri?: string; ref?: Ref<WebHostHandle> }

/** Shows one of the platform's newer pages, or any address. */
export default function SingleWebView({ ref, uri, route, navigation }: Props) {
  const { uri: routeUri, headers, applicationNameForUserAgent, ...routeParams } = route?.params ?? {}
  const { nativeTitle } = routeParams
  return (
    <Page isWeb>
      {nativeTitle ? <Header title={nativeTitle} /> : null}
      <WebHost
        ref={ref}
        generation={newerPages}
        address={pageAddress(newerPages, uri ?? routeUri, useLoginAtOpening())}
        routeParams={routeParams}
        navigation={navigation}
        hasBar={Boolean(nativeTitle)}
        headers={headers}
        userAgentSuffix={applicationNameForUserAgent}
      />
    </Page>
  )
}
