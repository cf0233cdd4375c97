import { ModalShare } from '@/components/business/screen/ModalShare'
import { addressOf } from '@/kit/parts/picture'
import type { NewsArticle } from '@/services/apis/types'
import { deployment } from '@/services/deployment'
import { listOf } from '@/services/listOf'
import { store } from '@/services/store'
import { compressedImage } from './compressedImage'

const { shareCommonParams } = ModalShare

/** Shares the merchant's own shop. */
async function shareMerchant() {
  const { merchantName, storePics, storeId } = store.state.userExtra ?? {}
  const [photo] = listOf(storePics)
  const thumbImageUrl = await compressedImage(photo && addressOf(photo))
  ModalShare.show({
    ...shareCommonParams,
    title: merchantName ?? '',
    description: merchantName ?? '',
    thumbImageUrl: thumbImageUrl ?? `${deployment.STATIC_URL}league-customer-default-avatar.png`,
    path: `/pages/jump/jump?action=store&id=${storeId ?? ''}`,
  })
}

async function shareArticle(article: NewsArticle) {
  const thumbImageUrl = await compressedImage(article.mainImage)
  ModalShare.show({
    ...shareCommonParams,
    shareScenes: ['SESSION', 'TIME_LINE'],
    shareType: 'LINK',
    title: article.title ?? '',
    description: article.subTitle ?? '',
    thumbImageUrl: thumbImageUrl ?? '',
    webpageUrl: article.link ?? '',
  })
}

/** What it does not know it leaves. */
export async function share({ shareType, data }: { shareType?: string; data?: NewsArticle | null }) {
  if (shareType === 'merchant') await shareMerchant()
  if (shareType === 'article') await shareArticle(data ?? {})
}
