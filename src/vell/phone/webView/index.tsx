import { useImperativeHandle, useRef, useState } from 'react'
import { PixelRatio } from 'react-native'
import { WebView as SystemView } from 'react-native-webview'
import { comeToFront } from '../appState'
import { open } from '../links'
import { loadableAddress } from '../links/loadableAddress'
import { programLink } from '../links/rules'
import type { Permission } from '../permissions'
import libraries from './pageLibraries.json'
import type { WebViewProps } from './types'

export type * from './types'

/** The library that the platform's pages expect as page globals. */
const libraryScript = [libraries.react, libraries.reactDom]
  .map((script) => `(function () {\n${script}\n})();`)
  .join('\n')

/** A text as a script writes it; two line ends that JSON allows would end the line there. */
const literal = (text: string) =>
  JSON.stringify(text)
    .replace(/\u2028/g, '\\u2028')
    .replace(/\u2029/g, '\\u2029')

/** The page itself checks its origin: the view may have gone on to another page since the answer was sent. */
const delivery = (text: string, origin: string) => `
  if (location.origin === ${literal(origin)} && typeof NATIVE_MESSAGE_EVENT_LISTENER === 'function') {
    NATIVE_MESSAGE_EVENT_LISTENER(${literal(text)})
  }
  true`

/** A page that has led to WeChat goes on to the payment's result while WeChat is in front: then phones open nothing. */
async function follow(link: string) {
  if (/^[^:]+:\/\/payment-redirect\b/.test(link)) await comeToFront()
  await open(link)
}

/**
 * Other links are for other programs: WeChat, a bank, or this app, when a payment leads back to it. Whether one is there the
 * phone tells for few only, so it is asked to open it at once.
 */
function staysHere({ url, isTopFrame }: { url: string; isTopFrame: boolean }) {
  // iPhones ask for the frames in a page, too, which it may fill by itself: with a contract, or a puzzle for humans.
  if (/^(https?|about):/i.test(url) || (!isTopFrame && /^(blob|data):/i.test(url))) return true
  follow(programLink(url)).catch(() => undefined) // nothing there takes it, as in a browser
  return false
}

/** Under this address, which no page can have, Android's own part tells what a page wants to use (plugins/ShellWebView.kt). */
const WISHES = 'app:permissions'

/** Shows a web page. The screen around it gives way to the keyboard. */
export function WebView({
  ref,
  address,
  headers,
  userAgentSuffix,
  scriptBeforeLoad = '',
  swipesBack = false,
  playsMedia,
  onMessage,
  onWish,
  onLoadStart,
  onLoadEnd,
  onTitle,
  onLoadFailure,
  onDownload,
  onProcessGone,
}: WebViewProps) {
  const view = useRef<SystemView>(null)
  const canGoBack = useRef(false)
  /** Android has ended the page's process, and its view can't be used any more: only a new one loads. */
  const [isDead, setIsDead] = useState(false)
  useImperativeHandle(ref, () => ({
    post: (text, origin) => view.current?.injectJavaScript(delivery(text, origin)),
    goBack() {
      if (canGoBack.current) view.current?.goBack()
      return canGoBack.current
    },
    reload: () => (isDead ? setIsDead(false) : view.current?.reload()),
  }))

  async function askFor(permissions: string) {
    await onWish?.(permissions.split(',') as Permission[]).catch(() => undefined)
    view.current?.postMessage('')
  }

  if (isDead) return null
  return (
    <SystemView
      ref={view}
      source={address ? { uri: loadableAddress(address), headers } : undefined}
      applicationNameForUserAgent={userAgentSuffix}
      bounces={false}
      decelerationRate={0.998} // an iPhone's own; without it long pages stop soon after each swipe
      textZoom={Math.round(Math.min(PixelRatio.getFontScale(), 1.3) * 100)} // grows as far as the app's own texts
      mixedContentMode="compatibility"
      geolocationEnabled={false} // any page would learn the place unasked; the platform's ask the app
      originWhitelist={['*']} // else the library asks whether the phone has an app for the link
      onShouldStartLoadWithRequest={staysHere}
      // Android fetches files by itself, and says so.
      downloadingMessage="开始下载"
      lackPermissionToDownloadMessage={'请在手机的"设置-应用-应用权限"选项中，允许读写存储权限'}
      setSupportMultipleWindows={false} // else links that want a new window open one that nobody sees
      allowsBackForwardNavigationGestures={swipesBack}
      allowsInlineMediaPlayback={playsMedia}
      mediaPlaybackRequiresUserAction={!playsMedia}
      injectedJavaScriptBeforeContentLoaded={`${libraryScript}\n${scriptBeforeLoad}\ntrue`}
      onMessage={({ nativeEvent: { data, url } }) =>
        url === WISHES ? void askFor(data) : onMessage(data, url)
      }
      onLoadStart={({ nativeEvent }) => onLoadStart?.(nativeEvent.url)}
      onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent.url)}
      onNavigationStateChange={(shown) => {
        canGoBack.current = shown.canGoBack
        onTitle?.(shown.title)
      }}
      onError={({ nativeEvent: { code, description } }) => onLoadFailure({ code, message: description })}
      onFileDownload={onDownload && (({ nativeEvent }) => onDownload(nativeEvent.downloadUrl))}
      onContentProcessDidTerminate={onProcessGone}
      onRenderProcessGone={() => {
        setIsDead(true)
        onProcessGone?.()
      }}
    />
  )
}
