import type { MerchantMetrics } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

type Tips = { text: string; buttonText: string; leadsTo: 'rank' | 'photos' }

const NONE = 0
const UNDER_REVIEW = 1
const REJECTED = 3

const photoTips: Partial<Record<number, Omit<Tips, 'leadsTo'>>> = {
  [NONE]: { text: '上传店铺主图并审核通过即可获得推广', buttonText: '去上传' },
  [UNDER_REVIEW]: { text: '店铺主图审核通过后即可获得推广', buttonText: '查看详情' },
  [REJECTED]: { text: '店铺主图审核未通过', buttonText: '查看详情' },
}

const promoted: Tips = {
  text: '恭喜！已获得Quarlo平台推广权益',
  buttonText: '去保持排名',
  leadsTo: 'rank',
}

/** What the merchant has to do so that the platform promotes his store, or that it does. */
export function tipsOf(
  { storeCityRank, storeEffectiveMainPics, storeMainPic }: MerchantMetrics,
  limit: number,
) {
  const rank = numberOf(storeCityRank?.rank)
  if (!rank || rank > limit) {
    return {
      text: `前${limit}可在Quarlo平台获得推广`,
      buttonText: '去提升排名',
      leadsTo: 'rank',
    } satisfies Tips
  }
  if (listOf(storeEffectiveMainPics).length) return promoted
  const tips = photoTips[numberOf(storeMainPic?.checkStatus)]
  return tips ? ({ ...tips, leadsTo: 'photos' } satisfies Tips) : promoted
}
