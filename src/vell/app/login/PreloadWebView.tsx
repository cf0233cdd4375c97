import { useEffect, useState } from 'react'
import { getMemory } from '@/phone/deviceInfo'
import { WebView } from '@/phone/webView'
import { View } from '@/kit/View'
import { envConfig } from '@/services/environments'
import { Farm } from '@/services/farm'

const SMALL_MEMORY = 4 * 1024 ** 3
const MOST_USED = 0.8

const plant = (event: string, params?: unknown) =>
  Farm.plant({ key: `vell_app_webview_preload_${event}`, params })

/** A small phone that is almost full has nothing to spare for a page that may never be opened. */
async function hasRoom() {
  try {
    const { used, total } = await getMemory()
    const isAllowed = total > SMALL_MEMORY || used / total <= MOST_USED
    plant(isAllowed ? 'enable' : 'disable')
    return isAllowed
  } catch (error) {
    plant('check_error', error instanceof Error ? { message: error.message } : error)
    return false
  }
}

/** Fetches one of the platform's pages unseen, while the user waits for his code. */
export default function PreloadWebView() {
  const [isHidden, setIsHidden] = useState(true)
  useEffect(() => {
    let isCurrent = true
    void hasRoom().then((isAllowed) => isCurrent && setIsHidden(!isAllowed))
    return () => void (isCurrent = false)
  }, [])

  if (isHidden) return null
  return (
    <View aria-hidden style="absolute width-1 height-1 z--100 opacity-0" pointerEvents="none">
      <WebView
        address={`${envConfig.LEAGUE_WEB_BASE_URL}/v2/pages/toolbox/ad`}
        onMessage={() => undefined}
        onLoadEnd={() => setIsHidden(true)}
        onProcessGone={() => setIsHidden(true)}
        onLoadFailure={(failure) => {
          plant('error', failure)
          setIsHidden(true)
        }}
      />
    </View>
  )
}
