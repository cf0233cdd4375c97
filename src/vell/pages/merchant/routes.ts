import { unbuilt } from '@/components/unbuilt'
import { dialog } from '@/components/screenOptions'
import type { RouteGroup } from '@/services/routes'

export const merchantRoutes: RouteGroup = {
  name: 'merchant',
  children: [
    { name: 'form', component: unbuilt },
    { name: 'sign', component: unbuilt },
    { name: 'success', component: unbuilt },
    { name: 'dispatch', component: unbuilt, options: dialog },
    { name: 'manage/summary', component: unbuilt },
    { name: 'manage/form', component: unbuilt },
    { name: 'manage/phone', component: unbuilt },
    { name: 'manage/category', component: unbuilt },
    { name: 'lead/list', component: unbuilt },
    { name: 'lead/record', component: unbuilt },
    { name: 'lead/detail', component: unbuilt },
    { name: 'news/list', component: unbuilt },
    { name: 'news/detail', component: unbuilt },
    { name: 'coupon/list', component: unbuilt },
    { name: 'coupon/invalid-list', component: unbuilt },
    { name: 'cardpack/expired', component: unbuilt },
    { name: 'cardpack/buy', component: unbuilt },
    { name: 'cardpack/instance-detail', component: unbuilt },
    { name: 'cardpack/instance-record', component: unbuilt },
    { name: 'cardpack/purchase-success', component: unbuilt },
  ],
}
