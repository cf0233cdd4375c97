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
  '/message/list': { component: () => import('./MessageList') },
  '/message/newlist': { component: () => import('./AllMessages') },
  '/message/detail': { component: () => import('./MessageDetail') },
}
