import { useEffect, useState } from 'react'
import { Banner } from '@/kit/Banner'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { useStore } from '@/services/store'
import type { StoreField } from './values'

const photo: number = require('./pictures/zel-store-photo.png')
const title: number = require('./pictures/zel-store-title.png')
const intro: number = require('./pictures/zel-store-intro.png')
const category: number = require('./pictures/zel-store-category.png')

type Sample = { text?: string; picture: number; height: number; frame?: string }

const samples: Partial<Record<StoreField, Sample>> = {
  storePics: {
    text: '建议上传设备或施工的照片。可设置一张精美的照片作为店铺主图，更好地展现您的设备与专业性。',
    picture: photo,
    height: 132,
  },
  storeName: { picture: title, height: 116, frame: 'left-22 top-36 width-144 height-28' },
  storeFeatureLabelIds: {
    text: '你可以在店铺详情页添加展示3个特色标签，以此凸显店铺特色，吸引更多精准客户联系你，标签将展示在店铺详情页。',
    picture: title,
    height: 116,
    frame: 'left-22 top-64 width-160 height-20',
  },
  storeIntroduction: { picture: intro, height: 116, frame: 'left-24 top-56 width-256 height-48' },
  storeBusinessScopeInfos: {
    picture: category,
    height: 180,
    frame: 'left-22 top-150 width-273 height-18',
  },
  secondCategoryInfoList: {
    text: '你可以上传自己设备的图片，丰富客户对设备的了解，以此来吸引更多客户联系你，设备图片将展示在店铺详情页',
    picture: category,
    height: 180,
  },
}

const SWITCHED_ON = 2
const FRAME_TIME = 2000

/** Where customers find on the shop's page what is edited below. */
export function Example({ field }: { field: StoreField }) {
  const { merchant } = useStore().state
  const [isFramed, setIsFramed] = useState(false)
  useEffect(() => {
    if (!isFramed) return
    const timer = setTimeout(() => setIsFramed(false), FRAME_TIME)
    return () => clearTimeout(timer)
  }, [isFramed])

  if (field === 'storeAddress') {
    return merchant?.takeOrderStatusVO?.takeOrderStatus === SWITCHED_ON ? (
      <Banner>修改仓库位置，将同步影响接单助手的接单范围</Banner>
    ) : null
  }
  const sample = samples[field]
  if (!sample) return null
  const { text, picture, height, frame } = sample
  return (
    <Card>
      <Text role="heading" style="text-16 text-500">
        样式示例
      </Text>
      {text ? <Text style="text-12 text-2 mt-4">{text}</Text> : null}
      <View style="mt-12">
        <Image source={picture} style={`height-${height} rounded-4`} onLoadEnd={() => setIsFramed(true)} />
        {frame && isFramed ? (
          <View style={css('absolute rounded-4 border-1 border-solid border-primary', frame)} />
        ) : null}
      </View>
    </Card>
  )
}
