import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { Separator } from '@/kit/Separator'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { NewsArticle } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { NewsCard } from './NewsCard'

const size = 10

/** A page that does not say whether it is the last one has more behind it when it is full. */
async function load({ page, setData, setHasMore }: PageRequest<NewsArticle>) {
  const reply = await Apis.merchant.news.page({ page, size })
  const articles = listOf(reply?.records)
  setData(articles)
  setHasMore(reply?.last == null ? articles.length >= size : articles.length > 0 && !reply.last)
}

/** The industry news. */
export default function NewsList() {
  useFocus(() => Farm.plant({ key: 'vell_app_news_list_sw', method: 'view' }))
  return (
    <Page>
      <Header />
      <List
        style="flex-1"
        query={{}}
        onRequest={load}
        keyExtractor={({ id }, index) => String(id ?? index)}
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => <NewsCard data={item} path="news_list" style="ma-0 rounded-0" />}
      />
    </Page>
  )
}
