import { useEffect, useEffectEvent, useState } from 'react'
import { Image as BaseImage } from 'react-native'
import { overHttps } from '@/phone/links/rules'
import { css, unit, type StylePart } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Touchable, type TouchableProps } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { AdContent, AdReply, Id } from '@/services/apis/types'
import { context } from '@/services/context'
import { Farm } from '@/services/farm'
import { openActionLink } from './actionRouter'
import { readAd } from './adContent'

type AdProps = Omit<TouchableProps, 'style' | 'onPress' | 'children' | 'onError'> & {
  /** The place that the advertisement was sold for. */
  adid?: Id | null
  /** An answer that the caller has already; nothing is asked then. */
  adsLoadResult?: AdReply | null
  queryParams?: object
  /** Design units. Without a height, the width and the picture's proportions give it. */
  imgHeight?: number
  imgWidth?: number
  resizeMode?: 'contain' | 'cover'
  style?: StylePart
  /** A change of it loads anew. */
  defaultImg?: unknown
  onBannerShow?: () => void
  onBannerPress?: () => void
  onError?: () => void
}

/** The style's margins and width, or all the rest. */
const partOf = (style: StylePart, isPlace: boolean) =>
  Object.fromEntries(Object.entries(css(style)).filter(([name]) => /^(margin|width$)/.test(name) === isPlace))

function useHeight(image: string | null | undefined, width: number | undefined, height: number | undefined) {
  const [measured, setMeasured] = useState<number>()
  useEffect(() => {
    if (!image || height !== undefined || width === undefined) return
    let isCurrent = true
    const keep = (pixelWidth: number, pixelHeight: number) => {
      if (isCurrent && pixelWidth > 0) setMeasured((width * pixelHeight) / pixelWidth)
    }
    BaseImage.getSize(overHttps(image), keep, () => undefined)
    return () => void (isCurrent = false)
  }, [image, width, height])
  return height ?? measured
}

/** What the platform advertises at a place; nothing where it has nothing to show. */
export function Ad({
  adid,
  adsLoadResult,
  queryParams,
  imgHeight,
  imgWidth,
  resizeMode,
  style,
  defaultImg,
  onBannerShow,
  onBannerPress,
  onError,
  ...props
}: AdProps) {
  const [content, setContent] = useState<AdContent | null>(null)
  const height = useHeight(content?.image, imgWidth, imgHeight)

  const request = useEffectEvent(async () => {
    const reply =
      adid && (adsLoadResult ?? (await Apis.merchant.ad.load({ placementId: adid, ...queryParams })))
    if (!reply) throw new Error('没有可展示的广告')
    return readAd(reply)
  })
  const show = useEffectEvent((loaded: AdContent | null) => {
    setContent(loaded)
    Farm.plant({ key: 'vell_app_ad_sw', params: { adid, ...loaded } })
    onBannerShow?.()
  })
  const fail = useEffectEvent((error: unknown) => {
    if (__DEV__) console.log('Ad:', error)
    setContent(null)
    onError?.()
  })
  useEffect(() => {
    let isCurrent = true
    request().then(
      (loaded) => isCurrent && show(loaded),
      (error: unknown) => isCurrent && fail(error),
    )
    return () => void (isCurrent = false)
  }, [adid, defaultImg])

  const press = async () => {
    Farm.plant({ key: 'vell_app_ad_ck', method: 'click', params: { adid, ...content } })
    onBannerPress?.()
    openActionLink((await context()).navigation, content?.direct_uri)
  }

  if (!content?.image) return null
  return (
    <Touchable aria-label="广告" throttleTime={300} {...props} style={partOf(style, true)} onPress={press}>
      {/* In a row nothing else gives it a width. */}
      {imgWidth ? <View style={`width-${imgWidth} max-width-100%`} /> : null}
      <Image
        source={{ uri: content.image }}
        resizeMode={resizeMode}
        // It fills its row: what was drawn for a narrower one grows with it.
        style={css(
          height && (imgWidth ? { aspectRatio: imgWidth / height } : { height: unit(height) }),
          partOf(style, false),
        )}
      />
    </Touchable>
  )
}

/** The advertisement of a kind of banner. */
export function CouponAd({ bannerType, ...props }: Omit<AdProps, 'adid'> & { bannerType: number }) {
  const [adid, setAdid] = useState<Id | null>()
  useEffect(() => {
    let isCurrent = true
    Apis.coupon.banner({ bannerType }).then(
      (reply) => isCurrent && setAdid(reply?.adId),
      () => undefined, // the last one stays
    )
    return () => void (isCurrent = false)
  }, [bannerType])

  if (!adid) return null
  return (
    <View style="full-width">
      <Ad {...props} adid={adid} />
    </View>
  )
}
