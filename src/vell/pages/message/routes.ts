import type { MessageRecord } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

export interface MessageRoutes {
  '/message/list': undefined
  '/message/newlist': undefined
  '/message/detail': { data: MessageRecord }
}

declare module '@/services/routes' {
  interface Routes extends MessageRoutes {}
}

export const messageRoutes: RouteTable<MessageRoutes> = {
  '/message/list': { title: '消息通知', component: () => import('./MessageList') },
  '/message/newlist': { title: '消息通知', component: () => import('./AllMessages') },
  '/message/detail': { component: () => import('./MessageDetail') },
}
