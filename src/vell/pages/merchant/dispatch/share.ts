import { ModalShare } from '@/components/business/screen/ModalShare'
import type { ShareOptions } from '@/components/business/screen/ModalShare'
import { addressOf } from '@/kit/shared/picture'
import type { NewsArticle } from '@/services/apis/types'
import { context } from '@/services/context'
import { deployment } from '@/services/deployment'
import { listOf } from '@/services/listOf'
import { store } from '@/services/store'
import { underLoading } from '@/services/underLoading'
import { compressedImage } from './compressedImage'

const { shareCommonParams } = ModalShare

/** The merchant's own shop. */
async function shopCard(): Promise<ShareOptions> {
  const { merchantName, storePics, storeId } = store.state.userExtra ?? {}
  const [photo] = listOf(storePics)
  const thumbImageUrl = await compressedImage(photo && addressOf(photo))
  return {
    ...shareCommonParams,
    title: merchantName ?? '',
    description: merchantName ?? '',
    thumbImageUrl: thumbImageUrl ?? `${deployment.STATIC_URL}league-customer-default-avatar.png`,
    path: `/pages/jump/jump?action=store&id=${storeId ?? ''}`,
  }
}

const articleCard = async (article: NewsArticle): Promise<ShareOptions> => ({
  ...shareCommonParams,
  shareScenes: ['SESSION', 'TIME_LINE'],
  shareType: 'LINK',
  title: article.title ?? '',
  description: article.subTitle ?? '',
  thumbImageUrl: (await compressedImage(article.mainImage)) ?? '',
  webpageUrl: article.link ?? '',
})

/** Opens the share sheet, unless the user has left the screen while the picture was being prepared. */
export async function share({ shareType, data }: { shareType?: string; data?: NewsArticle | null }) {
  const { navigation } = await context()
  const screenInSight = () => navigation.getState()?.routes.at(-1)?.key
  const asking = screenInSight()
  const card =
    shareType === 'merchant' ? shopCard : shareType === 'article' && (() => articleCard(data ?? {}))
  if (!card) return
  const options = await underLoading(card)
  if (screenInSight() === asking) ModalShare.show(options)
}
