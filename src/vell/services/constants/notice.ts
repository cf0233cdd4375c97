import { AUTH } from './authority'
import { codeTable } from './codeTable'

const { notice } = AUTH.order

export const ENTER_EXIT_NOTICE = codeTable({
  ENTER_NOTICE: '进场',
  EXIT_NOTICE: '退场',
})

/** The buttons of a notice card; `code` is the authority that each needs. */
export const ENTER_EXIT_NOTICE_ACTIONS = {
  TRANSPORT_DISPATCH: { label: '物流派单', value: 'TRANSPORT_DISPATCH', code: notice.addLogistics.value },
  SUBMIT_TRANSPORT_FORM: {
    label: '提交物流承运单',
    value: 'SUBMIT_TRANSPORT_FORM',
    code: notice.addLogistics.value,
  },
  VERIFY_DEVICE: { label: '前往验机', value: 'VERIFY_DEVICE', code: notice.verify.value },
  TO_SIGN: { label: '签收入库', value: 'TO_SIGN', code: notice.sign.value },
  CONTINUE_DETAIL: { label: '继续签收', value: 'CONTINUE_DETAIL', code: notice.sign.value },
  SIGN_DETAIL: { label: '入库详情', value: 'SIGN_DETAIL', code: notice.sign.value },
  VIEW_LOGISTICS: { label: '查看物流', value: 'VIEW_LOGISTICS', code: notice.viewLogistics.value },
  DEVICE_EXIT_WAREHOUSE: { label: '设备出库', value: 'DEVICE_EXIT_WAREHOUSE', code: notice.stock.value },
  VIEW_WAIT_EXIT_WAREHOUSE_DEVICE: {
    label: '查看出库设备',
    value: 'VIEW_WAIT_EXIT_WAREHOUSE_DEVICE',
    code: notice.viewStock.value,
  },
  ENTER_DISPATCH: { label: '进场调度', value: 'ENTER_DISPATCH', code: 'ORDER_NOTICE_ENTER_DISPATCH' },
  EXIT_DISPATCH: { label: '退场调度', value: 'EXIT_DISPATCH', code: 'ORDER_NOTICE_EXIT_DISPATCH' },
  SIGN_ENTER_NOTICE: {
    label: '签进场单',
    value: 'SIGN_ENTER_NOTICE',
    code: 'ORDER_NOTICE_SIGN_ENTER_NOTICE',
  },
  SIGN_EXIT_NOTICE: { label: '签退场单', value: 'SIGN_EXIT_NOTICE', code: 'ORDER_NOTICE_SIGN_EXIT_NOTICE' },
} as const

export const NOTICE_STATUS = codeTable(
  {
    PENDING: '待处理',
    PROCESSING: '处理中',
    SOLVED: '已处理',
    COMPLETED: '已完成',
    CANCEL: '已取消',
  },
  { color: 'Orange' },
)

/** A machine on a customer's site, between entry and exit. */
export const FULFILLMENT_STATUS = {
  ENTER_WAIT_CHECK: { label: '进场待验机', value: 'ENTER_WAIT_CHECK' },
  ENTER_CHECKED: { label: '进场已验机', value: 'ENTER_CHECKED' },
  IN_SERVICE: { label: '服务中', value: 'IN_SERVICE', color: 'Orange' },
  EXIT_CHECKED: { label: '退场已验机', value: 'EXIT_CHECKED' },
  EXITED: { label: '已完成', value: 'EXITED', color: 'Orange' },
  CANCEL: { label: '取消', value: 'CANCEL' },
  PAUSE: { label: '服务暂停', value: 'PAUSE' },
} as const

export const LOGISTICS_METHODS = {
  PLATFORM: { label: '平台运送', value: 1 },
  MERCHANT: { label: '商家配送', value: 3 },
  SELF_PICKUP: { label: '客户自提', value: 2 },
} as const

export const LOGISTICS_METHODS_EXCAVATOR = {
  PLATFORM: { label: '我方运输', value: 1 },
  SELF_PICKUP: { label: '客户自提', value: 2 },
} as const

export const WAIT_ENTER_WAREHOUSE = 'WAIT_ENTER_WAREHOUSE'
export const ALREADY_ENTER_WAREHOUSE = 'ALREADY_ENTER_WAREHOUSE'
/** Taken in on this phone, not yet submitted; the server does not know it. */
export const PRE_ENTER_WAREHOUSE = 'PRE_ENTER_WAREHOUSE'

export const DEVICE_TRANSPORT_STATUS = codeTable({
  WAITING_DEPART: '待发车',
  DEPARTED: '已发车',
  DELIVERED: '已送达',
  VERIFIED: '已验机',
})

export const EXIT_DEIVCE_CHECK_STATUS = codeTable({
  CHECK: '已验机',
  NOT_CHECK: '未验机',
})

export const INSPATION_CHECK_STATUS = codeTable({
  CHECK: '已验机',
  NOT_CHECK: '未验机',
})
