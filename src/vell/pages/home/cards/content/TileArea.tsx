import { Ad } from '@/components/business/session/Ad'
import { placeOfUser } from '@/components/business/session/adContent'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { View } from '@/kit/View'
import type { AdReply, Id, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { CardProps } from '../cardView'
import { Carousel } from '../parts/Carousel'
import { plant } from '../plant'

type Placement = Sparse<{ adid: Id; adsLoadResult: AdReply }>
type Column = Sparse<{ rows: Sparse<{ ads: Placement[] }>[] }>

const HEIGHT = 160
const GAP = 8

/** Advertisements side by side and over one another; those of one place take turns. */
export function TileArea({ data, tab, style }: CardProps<Sparse<{ tileArranges: Column[] }>>) {
  const columns = listOf(data?.tileArranges)
    .map(({ rows }) => listOf(rows).flatMap(({ ads }) => (Array.isArray(ads) ? [listOf(ads)] : [])))
    .filter((rows) => rows.length)
  if (!columns.length) return null

  const tileOf = ({ adid, adsLoadResult }: Placement, height: number, index: number) => (
    <Ad
      key={`${adid ?? ''} ${index}`}
      adid={adid}
      adsLoadResult={adsLoadResult}
      imgHeight={height}
      queryParams={placeOfUser()}
      resizeMode="cover"
      onBannerShow={() => plant(`${tab}_tab_tile_area_sw`, 'view', { adid })}
      onBannerPress={() => plant(`${tab}_tab_tile_area_ck`, 'click-static', { adid })}
    />
  )
  return (
    <Card style={css('row gap-8', style)}>
      {columns.map((rows, column) => {
        const height = (HEIGHT - GAP * (rows.length - 1)) / rows.length
        return (
          <View key={column} style="flex-1 gap-8">
            {rows.map((ads, row) => (
              <Carousel
                key={row}
                height={height}
                style="rounded-6"
                pages={ads.map((ad, index) => tileOf(ad, height, index))}
              />
            ))}
          </View>
        )
      })}
    </Card>
  )
}
