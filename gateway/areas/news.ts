import { Apis } from '@/services/apis'
import { deploymentOn } from '../deployment'
import { on } from '../endpoints'
import { articles } from '../seed/articles'

const featured = 2

on(Apis.merchant.news.page, (call) => {
  const { STATIC_URL } = deploymentOn(Number(new URL(call.request.url).port))
  return call.page(
    call.list(articles).map(({ id, title, summary, picture, isFeatured }) => ({
      id,
      title,
      subTitle: summary,
      mainImage: call.address(picture),
      type: isFeatured ? featured : 1,
      link: `${STATIC_URL}news-${id}.html`,
    })),
  )
})
