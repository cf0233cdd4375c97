import { codeTable } from './codeTable'

const stock = {
  NOT_COMMIT: '未提交',
  PENDING: '待处理',
  ONE_ARRIVE_UNLOADING: '至少有一个车辆到达卸车地、且车辆内的设备客户未操作“确认进场',
  ONE_CHECKED: '至少有一个车辆的设备都验机',
  ALL_CONFIRMED: '所有车辆设备都进场完成',
  PROCESSING: '处理中',
  COMPLETED: '已完成',
}

export const STOCK_STATUS = codeTable(stock, { color: 'Orange' })

/** A carrier order. The lists of transport work orders filter by these codes too. */
export const LOGISTICS_STATUS = codeTable(
  { ...stock, UNCONFIRMED: '未确认', CANCEL: '已取消' },
  { color: 'Orange' },
)

/** A transport work order on its own card. */
export const TRANSPORT_STATUS = codeTable(
  {
    PENDING: '待处理',
    PROCESSING: '处理中',
    COMPLETED: '已完成',
    CHECKED: '已验机',
    FINISHED: '进场完成',
    CANCEL: '已取消',
  },
  { color: 'Orange' },
)

/** A transport work order as a notice's screens see its vehicle. */
export const TRANSPORT_WORK_ORDER_STATUS = codeTable({
  PENDING: '待处理',
  PROCESSING: '处理中',
  ARRIVE_UNLOAD: '到达卸货地',
  CHECKED: '已验机',
  COMPLETED: '已完成',
  FINISHED: '进场完成',
})

/** The driver's stages, in the order in which they are passed. */
export const TRANSPORT_STAGE = codeTable({
  PENDING: '待处理',
  ARRIVE_LOAD_CLOCKED: '到达装车地已打卡未装车',
  ARRIVE_LOAD_LOADED: '到达装车地已打卡已装车',
  ARRIVE_UNLOAD_CLOCKED: '到达卸车地已打卡',
  COMPLETED: '卸车设备已完成验机',
})

/** The machines are loaded, the photos not yet submitted; the server does not know this stage. */
export const ARRIVE_LOAD_PRE_LOADED = 'ARRIVE_LOAD_PRE_LOADED'

export const CLOCK_TYPE = codeTable({
  LOADING_CLOCK: '装车地打卡',
  UNLOADING_CLOCK: '卸车地打卡',
})

/** Storage keys, by notice type: the driver wants no more examples of loading photos. */
export const DELIVERY_NO_TIPS = {
  ENTER_NOTICE: 'DELIVERY_NO_TIPS_ENTER_NOTICE',
  EXIT_NOTICE: 'DELIVERY_NO_TIPS_EXIT_NOTICE',
} as const

export const VEHICLE_TYPE = codeTable({
  HAND_CART_3: '3吨板车',
  HAND_CART_5: '5吨板车',
  HAND_CART_10: '10吨板车',
})
