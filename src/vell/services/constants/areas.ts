import { codeMap } from './codeTable'
import { IDENTITY } from './identity'

const business = {
  status: codeMap(
    'APPROVAL_FAILED',
    'APPROVED',
    'DEFEAT',
    'INCOMPLETE',
    'SIGNED',
    'WAIT_APPROVAL',
    'WAIT_SIGN',
  ),
  /** What a save warns of. */
  toastType: { LEVEL: 1, SPU: 2, PRICE: 3 },
  logisticsMethod: { PLATFORM: 1, SELF: 2, MERCHANT: 3 },
  logisticFeeOwner: { PLATFORM: 1, SELF: 2 },
  businessGroup: codeMap('RENTALS', 'INNOVATION'),
  businessType: codeMap('SUBLEASES', 'BROKERAGE', 'FRANCHISING', 'CHEAP_SUPPLY'),
  leasingModels: { 1: '干租', 2: '湿租' },
  valuationWays: { 1: '月租', 2: '台班' },
  deviceShifts: { 0: '单班', 1: '双班', 3: '混班' },
  deviceFuelCost: { PLATFORM: 1, CUSTOMER: 2 },
  operatorLivingCost: { PLATFORM: 1, CUSTOMER: 2 },
  logisticsExemptionRuleDesc: {
    1: '无减免',
    2: '六免三减半',
    3: '四免三减半',
    4: '三免两减半',
    5: '双月免运费',
  },
} as const

const clue = {
  status: codeMap('WAIT_CONVERT', 'EXPIRED', 'DEFEAT'),
  transfer: {
    /** A transfer between stores, as the store that looks at the lead sees it. */
    status: codeMap(
      'UN_TRANSFER',
      'SM_TRANSFER_UNDERWAY',
      'BD_TRANSFER_UNDERWAY',
      'INITIATOR_TRANSFER_RECEIVING',
      'RECEIVER_TRANSFER_RECEIVING',
      'INITIATOR_TRANSFERRED',
      'RECEIVER_TRANSFERRED',
    ),
  },
} as const

/** The merchant's group and type, as the user's record gives them. */
const common = {
  businessGroup: { RENTALS: 1 },
  businessType: { FRANCHISING: 3, EXCAVATOR: 6 },
} as const

const customer = {
  auth: codeMap('VERIFIED'),
  enterprise: {
    auth: { UNVERIFIED: 1, VERIFIED: 2, EXPIRED: 3, EXPIRING: 4, AUTHING: 5 },
  },
} as const

/** Make-ready tickets. */
const reorganizedOrder = {
  status: codeMap('WAIT_DISPATCH', 'WAIT_HANDLE', 'HANDLED'),
  opType: codeMap('CLEAN', 'CHECK'),
  itemStatus: codeMap('UN_FINISH', 'FINISHED'),
} as const

const risk = { type: { UNCONFIRMED: 1, OVERDUE: 2 } } as const

/** Whether a demand line takes any model of the category, or those that it lists. */
const spu = { select: { FULLY: 1, PARTIALLY: 2 } } as const

const transport = {
  status: codeMap('PENDING', 'PROCESSING', 'COMPLETED', 'CANCEL'),
  statusDesc: { PENDING: '待处理', PROCESSING: '处理中', COMPLETED: '已完成', CANCEL: '已取消' },
  processCode: codeMap('TS_COMMIT', 'TS_DISPATCH', 'TS_PICK', 'TS_TRANSPORT', 'TS_ARRIVE', 'TS_VERIFY'),
  processCodeDesc: {
    TS_COMMIT: '已下单',
    TS_DISPATCH: '已派车',
    TS_PICK: '到达装车地',
    TS_TRANSPORT: '运输中',
    TS_ARRIVE: '到达卸车地',
    TS_VERIFY: '已验收',
  },
} as const

const user = {
  IDENTITY,
  business: { type: { SELF: 0, COOPERATION: 1, JOIN: 2 } },
} as const

const deviceTransfer = {
  LOCATION_SHOW_TYPE: {
    RECENTLY_ADDED: { label: '最近添加', value: 1 },
    WAREHOUSE: { label: '仓库', value: 2 },
    TEMP: { label: '临时仓', value: 3 },
    MAINTENANCE: { label: '大修厂', value: 4 },
    TEMPORALLY: { label: '暂存地', value: 5 },
  },
} as const

/** What is asked about a repaired part. */
const repair = {
  repairWay: {
    REPAIR: { label: '修复', code: 1 },
    CHANGE: { label: '更换', code: 2 },
    ADD: { label: '添加', code: 3 },
  },
  errType: {
    DAMAGE: { label: '损坏', code: 1 },
    MISSING: { label: '缺失', code: 2 },
  },
  sceneType: {
    YES: { label: '已现场修复', code: 1 },
    NO: { label: '无法现场修复', code: 2 },
  },
  errProperty: {
    HUMAN_CAUSES: { label: '人为原因', code: 1 },
    QUALITY_CAUSES: { label: '质量原因', code: 2 },
    NATURAL_DAMAGE: { label: '自然损坏', code: 3 },
    MAINTENANCE: { label: '维保问题', code: 4 },
  },
} as const

/** Codes by area. Forms that the server describes read them by these very names and numbers. */
export const constants = {
  business,
  clue,
  common,
  customer,
  reorganizedOrder,
  risk,
  spu,
  transport,
  user,
  deviceTransfer,
  repair,
} as const
