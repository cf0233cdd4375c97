import type { NewsArticle } from '@/services/apis/types'
import { deploymentOn } from '../../deployment'
import type { Call } from '../../endpoints'
import type { Article } from '../../records/articles'

const featured = 2

/** An article as lists and the home page's cards carry it. */
export function newsArticle(call: Call, { id, title, summary, picture, isFeatured }: Article): NewsArticle {
  const { STATIC_URL } = deploymentOn(Number(new URL(call.request.url).port))
  return {
    id,
    title,
    subTitle: summary,
    mainImage: call.address(picture),
    type: isFeatured ? featured : 1,
    link: `${STATIC_URL}news-${id}.html`,
  }
}
