import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useFocus, useIsFocused } from '@/kit/hooks/useFocus'
import { useUpload } from '@/kit/hooks/useUpload'
import { onBackPress } from '@/phone/backButton'
import { WebView, type LoadFailure, type WebViewHandle } from '@/phone/webView'
import { Header } from '@/kit/Header'
import { Spinner } from '@/kit/Spinner'
import { StatusBar } from '@/kit/StatusBar'
import { View } from '@/kit/View'
import { isOwnPage } from '@/services/bridge/ownPages'
import { useH5Message } from '@/services/bridge/useH5Message'
import type { AppNavigation } from '@/services/context'
import { DownloadExcelFile } from '@/services/downloads'
import { askForPage } from '@/services/permission'
import { useStore } from '@/services/store'
import { tellOfChanges } from '@/services/tellOfChanges'
import { pathOf } from './address'
import { ownPagesIn, storageScript, type Generation } from './generations'
import { LoadError } from './LoadError'
import { useLoadTime } from './useLoadTime'

export type WebHostHandle = {
  postMessage: (type: string, data?: unknown) => void
  reload: () => void
}

type Props = {
  ref?: Ref<WebHostHandle>
  generation: Generation
  address?: string
  /** The route's parameters, for which the page may ask. */
  routeParams: object
  /** The screen's navigation, where the page is its only content. */
  navigation?: AppNavigation
  /** The screen has its own header. Otherwise the page shows one once it has loaded. */
  hasBar?: boolean
  headers?: Record<string, string>
  userAgentSuffix?: string
}

const unreachable = [-1009, -2]
const typeOf = ({ code = 0 }: LoadFailure) => (unreachable.includes(code) ? 'network' : 'error')

/** A page of the platform, or of somebody else, with the bridge to the app. */
export function WebHost({ ref, generation, address, routeParams, navigation, hasBar, ...request }: Props) {
  const { token, flag, authorityList } = useStore().state
  // The phone's bars as they are when the screen opens. While a keyboard is still open, Android soon reports that there is
  // none below, and the page's last button would lie under it.
  const [insets] = useState(useSafeAreaInsets())
  const isFocused = useIsFocused()
  const view = useRef<WebViewHandle>(null)
  const [hasLoaded, setHasLoaded] = useState(false)
  const [failure, setFailure] = useState<string>()
  const loadTime = useLoadTime(generation, address)

  const ownPages = ownPagesIn(generation)
  const pathname = generation.hasHistory ? pathOf(address) : undefined
  const upload = useUpload()
  const bridge = useH5Message(view, { ownPages, address, pathname, routeParams, navigation, upload })
  const errorType = failure ?? (bridge.error && (bridge.error.type ?? 'error'))

  // Only pages for signing get a user agent suffix. They lead on to pages of others that check the signer's face by camera.
  const lendsCamera = request.userAgentSuffix ? 'all' : isOwnPage(address ?? '', ownPages) ? 'own' : undefined

  const reload = () => {
    setFailure(undefined)
    bridge.clearError()
    view.current?.reload()
  }
  useImperativeHandle(ref, () => ({ postMessage: bridge.postMessage, reload }))

  useFocus(() => bridge.postMessage('onFocus'))
  // Few pages say what they have changed, so when one closes any record may be stale.
  useEffect(() => tellOfChanges, [])

  const goBackInPage = useEffectEvent(() => {
    const isElsewhere = !errorType && bridge.pathname !== (pathname ?? '')
    return isElsewhere && (view.current?.goBack() ?? false)
  })
  const takesBackKey = isFocused && generation.hasHistory
  useEffect(() => (takesBackKey ? onBackPress(() => goBackInPage()) : undefined), [takesBackKey])

  return (
    <View style="flex-1 bg-white">
      {/* A dark clock, since pages are light. Other colours that a page asks for hold only while its screen is in front. */}
      {isFocused ? (
        <StatusBar animated barStyle={navigation && 'dark-content'} {...bridge.statusBar} />
      ) : null}
      <WebView
        ref={view}
        address={address}
        {...request}
        scriptBeforeLoad={storageScript(generation.entries({ token, flag, authorityList, insets }), ownPages)}
        swipesBack={generation.hasHistory}
        playsMedia={generation.playsMedia}
        lendsCamera={lendsCamera}
        onMessage={bridge.onMessage}
        onWish={askForPage}
        onLoadStart={loadTime.start}
        onLoadEnd={(loaded) => {
          setHasLoaded(true)
          loadTime.end(loaded)
        }}
        onLoadFailure={(reason) => setFailure(typeOf(reason))}
        // When the screen was opened for a file, that is shown, not downloaded.
        onDownload={hasLoaded ? (url) => void DownloadExcelFile({ url }) : undefined}
        onProcessGone={() => setFailure('oom')}
      />
      {address && !hasLoaded ? (
        <View style="absolute top-0 bottom-0 left-0 right-0 items-center justify-center" pointerEvents="none">
          <Spinner />
        </View>
      ) : null}
      {errorType ? <LoadError type={errorType} reload={reload} /> : null}
      {navigation && !hasBar && (errorType || !hasLoaded) ? <Header mode="transparent" /> : null}
    </View>
  )
}
