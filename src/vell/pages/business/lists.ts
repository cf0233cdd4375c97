import type { BusinessKind } from '@/components/business/opportunity/businessKinds'
import type { BusinessStatus } from '@/services/apis/types'
import { constants } from '@/services/constants'

type ListWords = {
  title: string
  add: string
  tabs: [status: BusinessStatus, title: string][]
  staffFilter: string
  /** Limits the server's lists and counts to this kind. */
  scope: { bizGroup?: number; bizType?: number }
  /** The server's list is behind: after a change it is asked once more, so many milliseconds later. */
  delay?: number
}

const { businessGroup, businessType } = constants.common

const open: ListWords['tabs'] = [
  ['INCOMPLETE', '待完善'],
  ['WAIT_APPROVAL', '审批中'],
  ['APPROVED', '审批通过'],
  ['APPROVAL_FAILED', '审批驳回'],
]

export const lists: Record<BusinessKind, ListWords> = {
  standard: {
    title: '商机管理',
    add: '新建商机',
    tabs: [...open, ['WAIT_SIGN', '待签约'], ['DEFEAT', '已战败'], ['SIGNED', '已签约']],
    staffFilter: '维护BD',
    scope: {},
  },
  excavator: {
    title: '意向管理',
    add: '新建意向',
    tabs: [...open, ['WAIT_SIGN', '已创建合同'], ['DEFEAT', '战败']],
    staffFilter: '全部租赁经理',
    scope: { bizGroup: businessGroup.RENTALS, bizType: businessType.EXCAVATOR },
    delay: 1000,
  },
}
