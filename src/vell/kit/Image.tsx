import { Image as Picture } from 'expo-image'
import type { ImageErrorEventData, ImageProps as PictureProps } from 'expo-image'
import { memo, useEffect, useState } from 'react'
import type { Ref } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { overHttps } from '@/phone/links/rules'
import { navigate } from '@/services/context'
import { lastingAddress } from '@/services/signedFile'
import { Button } from './Button'
import { css, styleVariables } from './css'
import type { StylePart } from './css'
import { queries } from './hooks/queries'
import { addressOf, defaultPicture, isPictureRecord } from './shared/picture'
import type { PictureRecord, PictureSource } from './shared/picture'
import { Text } from './Text'
import { View } from './View'

const fits = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'scale-down',
  repeat: 'cover',
} as const

type Replaced = 'source' | 'style' | 'defaultSource' | 'resizeMode' | 'onError' | 'ref'

export type ImageProps = Omit<PictureProps, Replaced> & {
  ref?: Ref<Picture>
  /** A picture of the app, an address, {uri} or an uploaded file. */
  source?: PictureSource
  /** The files that this picture stands for: shows their number and opens them on a tap. */
  sourceSet?: readonly (PictureRecord | null)[] | null
  /** A tap opens the picture in the viewer. */
  zoomable?: boolean
  /** Shown until the picture is there, and when loading fails; a grey box and a picture of the kit when left out. */
  defaultSource?: ImageSourcePropType
  resizeMode?: keyof typeof fits
  /** Points. */
  width?: number
  height?: number
  style?: StylePart
  containerStyle?: StylePart
  onError?: (event: ImageErrorEventData) => void
}

function ImageView({
  source,
  sourceSet,
  zoomable,
  defaultSource,
  resizeMode = 'contain',
  width,
  height,
  style,
  containerStyle,
  onError,
  onLoadEnd,
  ...props
}: ImageProps) {
  const [failed, setFailed] = useState<unknown>()
  const [isLoaded, setIsLoaded] = useState(false)

  const isAddress = typeof source === 'string' || isPictureRecord(source)
  const address = isAddress ? addressOf(source) : undefined
  // A list that is loaded anew brings new records: their pictures are tried again, now that the network may be back.
  const isFailed = failed !== undefined && failed === source
  // The server signs addresses anew in each reply. The key is the part that stays: by it a loaded picture is found again.
  const own = address
    ? { uri: overHttps(address), cacheKey: lastingAddress(address) }
    : isAddress
      ? undefined
      : source
  const shown = isFailed ? (defaultSource ?? defaultPicture) : own

  useEffect(
    function tryAgainWhenAnythingHasLoaded() {
      if (!isFailed) return
      return queries.getQueryCache().subscribe((event) => {
        if (event.type === 'updated' && event.action.type === 'success') setFailed(undefined)
      })
    },
    [isFailed],
  )

  const open = async () => {
    if (!isAddress) return
    const file = typeof source === 'string' ? { url: source } : source
    await navigate('/file-viewer', { value: sourceSet ?? [file], downloadDisabled: true, title: '' })
  }

  const picture = (
    <Picture
      // A browser would drag the picture itself in place of what it lies on.
      draggable={false}
      // It would read one without a text by its file's name.
      accessibilityLabel={props.alt ?? props['aria-label'] ?? ''}
      {...props}
      source={shown as PictureProps['source']}
      placeholder={defaultSource as PictureProps['placeholder']}
      placeholderContentFit={fits[resizeMode]}
      contentFit={fits[resizeMode]}
      style={css('width-100%', { width, height }, (!isLoaded || isFailed || !own) && 'bg-light-grey', style)}
      onError={(event) => {
        setFailed(source)
        onError?.(event)
      }}
      onLoadEnd={() => {
        setIsLoaded(true)
        onLoadEnd?.()
      }}
    />
  )
  if (!sourceSet && !zoomable) return <View style={containerStyle}>{picture}</View>
  const count = sourceSet && `共${sourceSet.length}张`
  return (
    <Button
      type="flat"
      aria-label={['查看图片', count].filter(Boolean).join(' ')}
      onPress={open}
      style={css('column items-stretch', containerStyle)}
    >
      {picture}
      {count ? (
        <View
          style={css(
            'absolute bottom-0 left-0 right-0 min-height-14 rounded-bottom-left-2 rounded-bottom-right-2',
            {
              backgroundColor: `${styleVariables.color1}99`,
            },
          )}
        >
          <Text style="text-4 text-10 line-height-14 text-center">{count}</Text>
        </View>
      ) : null}
    </Button>
  )
}

/** A picture with a grey ground until it has loaded and a stand-in when it fails. */
export const Image = memo(ImageView)
