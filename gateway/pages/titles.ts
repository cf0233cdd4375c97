/** Pages that the app opens and that only show what they were opened with. */
export const titles: Record<string, string> = {
  '/league/query-tool/add-device': '价库查询',
  '/v2/pages/activity': '活动详情',
  '/v2/pages/assistant/chat': '经营助手',
  '/v2/pages/bill/add': '新增账单',
  '/v2/pages/content/article': '文章',
  '/v2/pages/merchant/config-notice': '通知设置',
  '/v2/pages/merchant/content': '内容中心',
  '/v2/pages/merchant/data': '经营数据',
  '/v2/pages/module/manage': '自定义菜单',
  '/v2/pages/toolbox/ad': '工具箱',
  '/v2/pages/transport/submit': '物流派单',
}

/** Longer paths carry the number of a record. */
export const titleOf = (path: string) =>
  Object.entries(titles).find(([start]) => path.startsWith(start))?.[1] ?? '平台页面'
