import { css } from '@/kit/css'
import { IconArticleVideo } from '@/kit/icons/IconArticleVideo'
import { IconContentRead } from '@/kit/icons/IconContentRead'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Amount, Id, Sparse } from '@/services/apis/types'
import { push } from '@/services/context'
import type { CardProps } from '../cardView'
import { plant } from '../plant'

export type Article = Sparse<{
  id: Id
  mainImage: string
  /** 2: a film */
  postType: number
  title: string
  authorPicture: string
  authorNickname: string
  behaviorInfo: Sparse<{ exposureCount: Amount }>
}>

const FILM = 2

type Props = CardProps<Article> & {
  /** Told to the tracking as well. */
  extra?: object
}

/** An article with its cover; a press opens it. */
export function ArticleCard({ data, tab, path = tab, extra, style }: Props) {
  if (!data) return null
  const { id, mainImage, postType, title, authorPicture, authorNickname, behaviorInfo } = data
  const open = () => {
    plant(`${path}_article_card_ck`, 'click-static', { id, ...extra })
    void push('/single-webview', {
      uri: `/v2/pages/content/article?id=${encodeURIComponent(String(id ?? ''))}`,
    })
  }
  return (
    <Touchable throttleTime={300} style={css('bg-white rounded-8 overflow-hidden', style)} onPress={open}>
      <Image source={mainImage} resizeMode="cover" style="height-100" />
      {postType === FILM ? (
        <View style="absolute top-6 right-6">
          <IconArticleVideo width={20} height={20} />
        </View>
      ) : null}
      <View style="pa-8 gap-4">
        <Text numberOfLines={1} style="text-13 text-500">
          {title || '-'}
        </Text>
        <View style="row items-center gap-4">
          <Image
            source={authorPicture}
            resizeMode="cover"
            containerStyle="rounded-8 overflow-hidden"
            style="width-16 height-16"
          />
          <Text numberOfLines={1} style="flex-1 text-12 text-2">
            {authorNickname}
          </Text>
          <IconContentRead width={14} height={14} style={css('text-3')} />
          <Text style="text-12 text-2 text-din">{behaviorInfo?.exposureCount ?? 0}</Text>
        </View>
      </View>
    </Touchable>
  )
}
