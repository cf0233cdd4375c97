import type { RouteGroup } from '@/services/routes'

export const messageRoutes: RouteGroup = {
  name: 'message',
  children: [
    { name: 'list', component: () => import('./MessageList') },
    { name: 'newlist', component: () => import('./AllMessages') },
    { name: 'detail', component: () => import('./MessageDetail') },
  ],
}
