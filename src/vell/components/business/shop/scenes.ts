/** Where leads are shown; the tracking points carry the key. */
export const SCENE = {
  HOME_LEAD_LIST: { label: '首页-最新线索', key: 'new_home_lead' },
  HOME_LEAD_RECORD: { label: '首页-线索跟进提醒', key: 'home_tab_lead_record' },
  LEAD_LIST: { label: '线索列表', key: 'lead_list' },
  LEAD_COUPON_FILTER_LIST: { label: '优惠券筛选', key: 'lead_list_coupon_filter' },
  RECORD_LIST: { label: '我的线索', key: 'lead_record' },
  RECORD_7DAYS_LIST: { label: '7天线索', key: 'record_7days_list' },
  LEAD_DETAIL: { label: '线索详情', key: 'lead_detail' },
} as const

/**
 * A union of the entries themselves, not of their names: a parameter of this type takes
 * `SCENE.LEAD_LIST`, not the string 'LEAD_LIST'. `useZEL` compares scenes by identity, so pass the
 * entry itself.
 */
export type LeadScene = (typeof SCENE)[keyof typeof SCENE]
