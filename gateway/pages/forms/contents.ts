import { Refusal } from '../../refusal'
import { articles } from '../../records/articles'
import { messages } from '../../records/messages'
import type { PageForm } from '../pageForm'

/** What the platform has written for merchants and their staff. */
export const contentForms: PageForm[] = [
  {
    title: '内容中心',
    paths: ['/v2/pages/merchant/content'],
    fields: (visit) => [
      { name: 'id', label: '文章', options: visit.list(articles).map(({ id, title }) => [id, title]) },
    ],
    actions: () => ({
      阅读全文: (visit) => [
        {
          type: 'push',
          data: { uri: `/v2/pages/content/article?id=${visit.value('id')}`, webview: '/single-webview' },
        },
      ],
    }),
  },
  {
    title: '文章',
    paths: ['/v2/pages/content/article'],
    about(visit) {
      const { title, parts } = visit.record(articles, 'id', '文章不存在')
      return [['标题', title], ...parts]
    },
  },
  {
    title: '活动详情',
    paths: ['/v2/pages/activity/'],
    about(visit) {
      const message = visit.list(messages).find(({ bannerJumpUrl }) => bannerJumpUrl === visit.path)
      if (!message) throw new Refusal(404, '活动已结束')
      return [
        ['活动', message.title ?? undefined],
        ['内容', message.content ?? undefined],
        ['发布时间', message.createTime],
      ]
    },
  },
]
