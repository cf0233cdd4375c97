import { Apis } from '@/services/apis'
import type { BusinessRecord, BusinessStatus } from '@/services/apis/types'
import { navigate, push } from '@/services/context'
import { omega } from '@/services/omega'
import type { BusinessKind } from './businessKinds'
import { giveUp } from './giveUp'

export type ActionRecord = Pick<BusinessRecord, 'id' | 'status' | 'approveId' | 'orderId'>

type BusinessAction = {
  text: string
  /** In any state when left out. */
  statuses?: BusinessStatus[]
  /** Only once the opportunity has led to a lease order. */
  needsOrder?: boolean
  authority?: string
  type: 'secondary' | 'tertiary'
  press: (record: ActionRecord, fromList: boolean) => unknown
}

const defeat: BusinessAction = {
  text: '战败',
  statuses: ['APPROVAL_FAILED', 'APPROVED', 'INCOMPLETE', 'WAIT_APPROVAL'],
  authority: 'BUSINESS_DEFEAT',
  type: 'tertiary',
  press: ({ id }) => giveUp(id, Apis.business),
}

const approval: BusinessAction = {
  text: '审批进度',
  statuses: ['WAIT_APPROVAL', 'APPROVED', 'APPROVAL_FAILED'],
  type: 'tertiary',
  press({ approveId }, fromList) {
    void navigate('/webview', { uri: '/league/approval-process/detail', processInstanceId: approveId })
    if (fromList) omega.onEvent('rizad_crm_chance_list_pace_ck')
  },
}

const openOrder = ({ orderId }: ActionRecord) => navigate('/order/sign-order-detail', { id: orderId })

/** Opens an opportunity's form. Only a detail hands over its record: a list's row holds less than the form needs. */
const openForm = (
  record: ActionRecord,
  fromList: boolean,
  params?: { isDetail?: boolean; isCopy?: boolean },
) => push('/business/form', { id: record.id, ...params, ...(!fromList && { seen: record }) })

/** A button that opens the form. */
const edit = (text: string, statuses: BusinessStatus[], params?: { isDetail: boolean }): BusinessAction => ({
  text,
  statuses,
  authority: 'BUSINESS_EDIT',
  type: 'secondary',
  press: (record, fromList) => openForm(record, fromList, params),
})

/** What can be done with an opportunity, in the order of the buttons. */
const businessActions: Record<BusinessKind, BusinessAction[]> = {
  standard: [
    defeat,
    approval,
    { text: '去签约', statuses: ['WAIT_SIGN'], authority: 'ORDER_SIGN', type: 'tertiary', press: openOrder },
    {
      text: '再来一单',
      statuses: ['DEFEAT', 'SIGNED'],
      authority: 'BUSINESS_COPY',
      type: 'tertiary',
      press: (record, fromList) => openForm(record, fromList, { isCopy: true }),
    },
    edit('完善商机', ['INCOMPLETE']),
    edit('查看商机', ['APPROVAL_FAILED']),
    edit('创建订单', ['APPROVED']),
  ],
  excavator: [
    defeat,
    { ...approval, authority: 'BUSINESS_APPROVE' },
    edit('完善意向', ['INCOMPLETE']),
    edit('查看意向', ['WAIT_APPROVAL'], { isDetail: true }),
    edit('查看意向', ['APPROVAL_FAILED'], { isDetail: false }),
    edit('创建订单', ['APPROVED'], { isDetail: true }),
    { text: '查看订单', needsOrder: true, authority: 'ORDER_VIEW', type: 'secondary', press: openOrder },
  ],
}

export const actionsFor = (kind: BusinessKind, { status, orderId }: ActionRecord) =>
  businessActions[kind].filter(
    ({ statuses, needsOrder }) =>
      (!statuses || (status && statuses.includes(status))) && (!needsOrder || Boolean(orderId)),
  )
