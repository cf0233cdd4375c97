import { codeMap, codeTable } from './codeTable'

export const ORDER_STATUS = codeTable({
  WAIT_START_SIGN: '待发起签约',
  WAIT_SIGN: '待签约',
  APPROVE_IN: '审批中',
  APPROVE_NO_PASS: '审批不通过',
  COMPLETED_SIGN: '已签约',
  CANCEL: '已取消',
  WAIT_MERCHANT_SIGN: '待商签约',
  CUSTOMER_ORDER_CANCELLED: '客端战败',
  END: '已结束',
})

export const ORDER_SOURCE_TYPE = {
  JOINT_VENTURE: { label: '联营订单', value: 0 },
  TEL_SALE: { label: '电销订单', value: 1 },
  OVERFLOW: { label: '外溢订单', value: 2 },
} as const

export const SIGN_METHOD = codeTable({
  ONLINE_SIGN: '线上签约',
  OFFLINE_SIGN: '线下签约',
})

/** The contract that an offline signing uploads; the server knows it by `trueValue`. */
export const ORDER_CONTRACTS_TYPE = {
  STANDARD: { label: '标准合同', trueValue: 'STANDARD_ORDER_CONTRACTS' },
  THIRD: { label: '他方合同', trueValue: 'THIRD_PARTY_ORDER_CONTRACTS' },
} as const

export const PAYMENT_TYPE = codeTable({
  FULL_PREPAY: '全额预付',
  TURN_UP_BEFORE_PAY: '设备到场前付款',
  DAILY_PAY: '每日现结',
  PAY_IN_END: '用车完结',
  REPAY_ON_TIME: '按期付款',
  OTHER_PAY_DESCRIPTION: '其他付款方式',
  PART_PAYMENT: '部分预付',
})

export const INVOICE_TYPE = codeTable({
  NO_INVOICING: '不开票',
  ORDINARY_INVOICE: '增值税普票',
  SPECIAL_INVOICE: '增值税专票',
})

export const INVOICE_NODE = codeTable({
  FIRST_PAY_LAST_INVOICE: '先付款后开票',
  FIRST_INVOICE_LAST_PAY: '先开票后付款',
})

export const COOPERATION_MODE = codeMap('SUBLET_MODE', 'INTERMEDIATE_MODE', 'JOINT_VENTURE_MODE')

export const COST_UNDERTAKE_OBJECT = {
  A: { label: '我方承担', value: 'PARTY_A' },
  B: { label: '客户承担', value: 'PARTY_B' },
} as const

export const VALUATION_WAY = codeTable({
  MONTH: '按月',
  MACHINE_TEAM: '台班',
  DAY: '按日',
  HOUR: '按小时',
  CUBIC: '方',
  WADE: '趟',
  TON: '吨',
  OTHER: '其他',
})

export const LEASING_MODEL = codeTable({
  DRY_LEASE: '干租',
  WET_LEASE: '湿租',
})

/** Board and lodging that the lessee gives the operators. */
export const FOOD_BED_TYPE = codeTable({
  CONTAIN_ALL: '包食宿',
  BED: '包住宿，不包伙食',
  FOOD: '包伙食，不包住宿',
  NOT_CONTAIN: '不包食宿',
})

/** The kinds of lines that explain an order's prices; they never reach the server. */
export const VALUATION_ITEM_TEXT = {
  ...codeMap('ENTRY', 'EXIT', 'FOOD_BED', 'MONTH', 'OTHER', 'DEVICE_DRY', 'DEVICE_WET_BASE'),
  ...codeMap('DEVICE_WET_BASE_EXT', 'DEVICE_WET_MONTH', 'DEVICE_WET_TEAM', 'DEVICE_MONTH_SMLJ'),
  DEVICE_LOGISTICS_EXEMPTION: 'DEVICE_MONTH_LOGISTICS_EXEMPTION',
} as const
