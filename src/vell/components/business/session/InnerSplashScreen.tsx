import dayjs from 'dayjs'
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import { css } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Page } from '@/kit/Page'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { AdReply } from '@/services/apis/types'
import { momentOf } from '@/services/dates'
import { DownloadFileSilense } from '@/services/downloads'
import { Farm } from '@/services/farm'
import { isRecent } from '@/services/instant'
import { readJson } from '@/services/readJson'
import { store, useStore } from '@/services/store'
import type { SplashRecord } from '@/services/stores/state'
import { userStore } from '@/services/stores/userStore'
import { placeOfUser } from './adContent'
import { ViewDelayed } from './ViewDelayed'

const PERIOD = 2000
const TICK = 1000

/** Since when the picture shows; 0 between two showings. The start-up screen's time counts too. */
let startTime = 0
const startPeriod = () => void (startTime ||= Date.now())

const log = (...texts: unknown[]) => {
  if (__DEV__) console.log('InnerSplashScreen:', ...texts)
}

const isRecord = (value: unknown): value is SplashRecord => value !== null && typeof value === 'object'

function askForNext() {
  const { merchant } = store.state
  return Apis.merchant.ad.load({
    placementId: merchant?.isInCommercializationRange ? '1201' : '1200',
    ...placeOfUser(),
  })
}

/** Keeps the picture of the next start on the phone; an advertisement that is over takes the last one away. */
async function keepNext({ content, unEffectiveTime }: AdReply) {
  const splash = content ? readJson(content) : undefined
  if (!isRecord(splash) || !splash.image || !unEffectiveTime || dayjs().isAfter(momentOf(unEffectiveTime))) {
    return userStore.saveSplashScreenImage({})
  }
  const kept = store.state.splashScreenImage
  if (kept && kept.image === splash.image && kept.localImage) return
  const localImage = await DownloadFileSilense({ url: splash.image })
  if (localImage) await userStore.saveSplashScreenImage({ ...splash, localImage })
}

/** The platform's picture over the first seconds of a merchant's start. What it covers loads beneath it. */
export function InnerSplashScreen({ children }: { children?: ReactNode }) {
  const { splashScreenImage, merchant } = useStore().state
  const [isVisible, setIsVisible] = useState(true)
  const hasAsked = useRef(false)
  const hasContent = Boolean(children)
  const picture = splashScreenImage ? splashScreenImage.localImage : undefined

  const check = useEffectEvent(() => {
    if (isRecent(startTime, PERIOD) || !hasContent) return
    const params = { cost: Date.now() - startTime }
    Farm.plant({ key: 'vell_app_splash_exposure_duration', method: 'view', params })
    setIsVisible(false)
    startTime = 0
  })
  useEffect(() => {
    if (!isVisible) return
    startPeriod()
    const first = setTimeout(() => check())
    const timer = setInterval(() => check(), TICK)
    return () => {
      clearTimeout(first)
      clearInterval(timer)
    }
  }, [isVisible, hasContent])

  useEffect(() => {
    if (isVisible || !hasContent || !merchant || hasAsked.current) return
    hasAsked.current = true
    askForNext()
      .then((reply) => keepNext(reply ?? {}))
      .catch((error: unknown) => log('requestAd error:', error)) // the last picture stays
  }, [isVisible, hasContent, merchant])

  const drop = ({ error }: { error: string }) => {
    log('图片加载失败', error)
    void userStore.saveSplashScreenImage({})
    Farm.plant({ key: 'vell_app_splash_load_error', method: 'click-static', params: { error } })
    setIsVisible(false)
  }

  return (
    <View style="flex-1">
      {hasContent && (
        <Page>
          <ViewDelayed waitBeforeShow={picture && !isVisible ? 600 : 0}>{children}</ViewDelayed>
        </Page>
      )}
      {isVisible && picture ? (
        <Image
          source={{ uri: picture }}
          resizeMode="cover"
          aria-label="启动画面"
          containerStyle="absolute top-0 left-0 right-0 bottom-0"
          style={css('height-100%')}
          onError={drop}
        />
      ) : null}
    </View>
  )
}
