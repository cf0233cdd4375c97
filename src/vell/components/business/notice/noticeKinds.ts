import type { NoticeKey } from '@/services/apis/types'

/** What entries and exits are called, and what else tells them apart on their screens. */
export const noticeKinds = {
  ENTER_NOTICE: {
    word: '进场',
    orderAuthority: 'ORDER_NOTICE_DETAIL_ENTER_TO_ORDER',
    steps: ['选择设备', '进场调度', '设备出库', '客户确认'],
  },
  EXIT_NOTICE: {
    word: '退场',
    orderAuthority: 'ORDER_NOTICE_EXIT_TO_ORDER',
    steps: ['选择设备', '退场验机', '离场调度', '客户确认'],
  },
}

export type NoticeKind = keyof typeof noticeKinds

/** Callers may leave the type out: then it is an entry. */
export const kindOf = (noticeType: NoticeKey['noticeType']): NoticeKind =>
  noticeType === 'EXIT_NOTICE' ? noticeType : 'ENTER_NOTICE'
