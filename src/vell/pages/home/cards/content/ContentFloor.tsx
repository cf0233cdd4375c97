import { LinearGradient } from 'expo-linear-gradient'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css, styleVariables } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { FileRecord, Id, Sparse } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import type { CardProps } from '../cardView'
import { plant, useViewPoint } from '../plant'
import { useCardLinks } from '../useCardLinks'
import { ArticleCard, type Article } from './ArticleCard'

type Floor = Sparse<{
  id: Id
  title: string
  cardInfo: Sparse<{
    cardDesc: string
    recommendContents: Article[]
    jumpInfo: Sparse<{ jumpType: string; jumpUrl: string }>
    backgroundImageFile: FileRecord
  }>
}>

/** Articles that the platform recommends. */
export function ContentFloor({ data, tab, style }: CardProps<Floor>) {
  const { openLink } = useCardLinks()
  const { id, title, cardInfo } = data ?? {}
  useViewPoint(data && `${tab}_tab_content_floor_sw`, { id, title })
  if (!data) return null

  const { cardDesc, recommendContents, jumpInfo, backgroundImageFile } = cardInfo ?? {}
  const open = () => {
    plant(`${tab}_tab_content_floor_ck`, 'click-static', { id, title, jumpInfo })
    if (jumpInfo?.jumpType === 'FIXED') return openLink(jumpInfo.jumpUrl)
    const type = encodeURIComponent(jumpInfo?.jumpUrl || 'defaultPage')
    void push('/single-webview', {
      uri: `/v2/pages/merchant/content?id=${encodeURIComponent(String(id ?? ''))}&type=${type}`,
    })
  }
  return (
    <View style={css('mh-12 mt-12 pa-12 rounded-8 bg-white overflow-hidden gap-8', style)}>
      {backgroundImageFile?.url ? (
        <Image
          source={backgroundImageFile}
          resizeMode="cover"
          containerStyle="absolute top-0 left-0 right-0 bottom-0"
          style="height-100%"
        />
      ) : null}
      <Button type="flat" style="self-start" hitSlop={10} onPress={open}>
        <LinearGradient
          colors={[styleVariables.colorBrand3, `${styleVariables.colorWhite}00`]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={css('absolute left-0 bottom-2 width-48 height-6 rounded-3')}
        />
        <Text role="heading" style="text-16 text-500">
          {title || '-'}
        </Text>
        <Chevron style="ml-6" />
      </Button>
      {cardDesc ? <Text style="text-12 text-2">{cardDesc}</Text> : null}
      <View style="row wrap justify-between gap-8">
        {listOf(recommendContents).map((article, index) => (
          <ArticleCard
            key={`${article.id ?? ''} ${index}`}
            data={article}
            path={tab}
            extra={{ floorId: id, floorTitle: title }}
            style="width-48%"
          />
        ))}
      </View>
    </View>
  )
}
