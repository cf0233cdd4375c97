import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { NewsArticle } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { Farm } from '@/services/farm'

const featured = 2

type Props = {
  data?: NewsArticle | null
  style?: StylePart
  /** Where it stands, for the tracking. */
  path?: string
}

/** An article of the industry news; a press opens it. */
export function NewsCard({ data, style, path = 'home' }: Props) {
  const article = data ?? {}
  const open = () => {
    Farm.plant({ key: `vell_app_${path}_news_card_ck`, method: 'click-static', params: article })
    void navigate('/merchant/news/detail', article)
  }
  return (
    <Card style={css('row gap-12', style)} onPress={open}>
      <View>
        <Image
          source={article.mainImage}
          resizeMode="cover"
          containerStyle="rounded-4 overflow-hidden border-0.5 border-line-1"
          style="width-72 height-72"
        />
        {article.type === featured ? (
          <Badge size="xs" color="orange" style="absolute top-0 right-0">
            精选
          </Badge>
        ) : null}
      </View>
      <View style="flex-1 gap-4">
        <Text numberOfLines={1} style="text-16 text-500">
          {article.title || '-'}
        </Text>
        <Text numberOfLines={2} style="text-2">
          {article.subTitle}
        </Text>
      </View>
    </Card>
  )
}
