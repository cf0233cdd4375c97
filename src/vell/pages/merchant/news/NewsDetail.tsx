import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Spinner } from '@/kit/Spinner'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { WebView } from '@/phone/webView'
import type { WebViewHandle } from '@/phone/webView'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'

/** An article, on the page that it comes from. */
export default function NewsDetail({ navigation, route }: ScreenProps<'/merchant/news/detail'>) {
  const article = route.params ?? {}
  const { id, link } = article
  const [page, setPage] = useState({ link, title: '' })
  const title = article.title || (page.link === link ? page.title : '')

  const share = () => {
    Farm.plant({ key: 'vell_app_new_news_share_ck', method: 'click-static', params: article })
    navigation.push('/merchant/dispatch', { action: 'share', shareType: 'article', data: article })
  }
  const takeTitle = (found: string) => {
    if (!title && found && !found.startsWith('http')) setPage({ link, title: found })
  }

  return (
    <Page isWeb>
      <Header
        title={null}
        Right={
          <Button type="flat" hitSlop={12} onPress={share}>
            分享
          </Button>
        }
      >
        <Text role="heading" numberOfLines={1} style="text-17 text-500 text-center">
          {title}
        </Text>
      </Header>
      {/^https?:\/\//i.test(String(link)) ? (
        <ArticlePage key={id} address={String(link)} onTitle={takeTitle} />
      ) : (
        <Empty>文章不存在或已下架</Empty>
      )}
    </Page>
  )
}

function ArticlePage({ address, onTitle }: { address: string; onTitle: (title: string) => void }) {
  const view = useRef<WebViewHandle>(null)
  const [state, setState] = useState<'loading' | 'there' | 'failed'>('loading')
  const reload = () => {
    setState('loading')
    view.current?.reload()
  }
  return (
    <View style="flex-1 bg-white">
      <WebView
        ref={view}
        address={address}
        swipesBack
        onMessage={() => undefined}
        onTitle={onTitle}
        onLoadEnd={() => setState((old) => (old === 'failed' ? old : 'there'))}
        onLoadFailure={() => setState('failed')}
      />
      {state === 'loading' ? (
        <View style="absolute top-0 bottom-0 left-0 right-0 items-center justify-center" pointerEvents="none">
          <Spinner />
        </View>
      ) : null}
      {state === 'failed' ? (
        <View style="absolute top-0 bottom-0 left-0 right-0 bg-white">
          <EmptyStatus phase="failed" retry={reload} />
        </View>
      ) : null}
    </View>
  )
}
