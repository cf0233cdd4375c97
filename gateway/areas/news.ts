import { Apis } from '@/services/apis'
import { newsArticle } from '../business/shop/newsArticle'
import { on } from '../endpoints'
import { articles } from '../records/articles'

on(Apis.merchant.news.page, (call) =>
  call.page(call.list(articles).map((article) => newsArticle(call, article))),
)
