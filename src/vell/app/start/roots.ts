/** What a user may see first; each is a route of its own as well. */
export const roots = {
  staff: () => import('@/pages/home/RootTabs'),
  merchant: () => import('@/pages/home/Root'),
  guide: () => import('../guide/Guide'),
  accountException: () => import('../AccountException'),
}
