import { Ad } from '@/components/business/session/Ad'
import { placeOfUser } from '@/components/business/session/adContent'
import { css } from '@/kit/css'
import type { AdReply, Id, Sparse } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import type { CardProps } from '../cardView'
import { plant } from '../plant'

type Banner = Sparse<{
  /** The place that the advertisement was sold for. */
  adid: Id
  adsLoadResult: AdReply
  imgHeight: number
}>

const WIDTH = 351
const WIDTH_IN_GROUP = 327

/** An advertisement between the cards. */
export function BannerCard({ data, tab, inHome, style, onDelete }: CardProps<Banner>) {
  if (!data?.adid) return null
  const { adid, adsLoadResult, imgHeight } = data
  return (
    <Ad
      adid={adid}
      adsLoadResult={adsLoadResult}
      imgWidth={inHome ? WIDTH_IN_GROUP : WIDTH}
      imgHeight={numberOf(imgHeight) || undefined}
      queryParams={placeOfUser()}
      style={css('rounded-8', !inHome && 'mh-12 mt-12', style, 'pa-0')}
      onBannerShow={() => plant(`${tab}_tab_banner_sw`, 'view', data)}
      onBannerPress={() => plant(`${tab}_tab_banner_ck`, 'click-static', data)}
      onError={() => onDelete?.(adid)}
    />
  )
}
