import { codeTable } from './codeTable'

/** `value` in off-site repair, `code` in the repair of excavators. */
export const REPAIR_STATUS = {
  WAIT_COMMUNICATION: { label: '待沟通', value: 'WAIT_COMMUNICATION', code: 1 },
  WAIT_DISPATCH: { label: '待派工', value: 'WAIT_DISPATCH', code: 10 },
  PROVIDER_REPAIRING: { label: '维修商维修中', value: 'PROVIDER_REPAIRING', code: 11 },
  WAIT_HANDLE: { label: '待处理', value: 'WAIT_HANDLE', code: 20 },
  HANDLING: { label: '检修中', value: 'HANDLING', code: 30 },
  AUDITING: { label: '审核中', value: 'AUDITING', code: 40 },
  REJECT: { label: '已驳回', value: 'REJECT', code: 50 },
  REPAIRING: { label: '维修中', value: 'REPAIRING', code: 51 },
  CONFIRMING: { label: '确认中', value: 'CONFIRMING', code: 52 },
  FINISHED: { label: '已完成', value: 'FINISHED', code: 60 },
  CANCEL: { label: '已取消', value: 'CANCEL', code: 90 },
} as const

export const SOLUTION_TYPE = codeTable({
  PHONE_COMPLETION: '电话完工',
  ERR_FREE: '设备无故障',
  REPAIR: '维修',
})

/** The steps that a work order's progress lists. */
export const REPAIR_NODE = codeTable({
  WAIT_COMMUNICATION: '待沟通',
  CONTACT: '联系客户',
  WAIT_ASSIGN: '待派工',
  ASSIGNED: '已派工',
  UPDATE_ASSIGN: '更改派工',
  CLOCK: '到达现场',
  SUBMIT_ERR: '故障定损',
  SUBMIT_RESULT: '提交审核',
  REJECT: '工单驳回',
  FINISHED: '已完工',
  REPAIRING: '维修中',
})

/** Types of server dictionaries. */
export const DICT_KEY = codeTable({
  REPAIR_WORK_ORDER_ISSUE_TYPE_PHONE: '维修问题类型-电话完工',
  REPAIR_WORK_ORDER_ISSUE_TYPE_ERR_FREE: '维修问题类型-设备无故障 ',
  REPAIR_WORK_ORDER_ERR_SITE: '故障位置',
  REPAIR_WORK_ORDER_ERR_PROPERTY: '故障性质',
  REPAIR_WORK_ORDER_PLAN_TYPE: '维修方案',
  REPAIR_WORK_ORDER_ERR_LEVEL: '故障等级',
  REPAIR_WORK_ORDER_ERR_TYPE: '故障类型',
  REPAIR_WORK_ORDER_REPAIR_WAY: '维修方式',
  REPAIR_WORK_ORDER_SCENE_TYPE: '故障能否现场维修',
})

/** The dialog that the repair detail opens on arrival (its param `autoShow`). */
export const REPAIR_ROUTER_PARAM = {
  AUTO_SHOW_TYPE_DISPATCH: 'dispatch',
  AUTO_SHOW_TYPE_DISPATCH_CHANGE: 'dispatch_change',
  AUTO_SHOW_TYPE_PROGRESS: 'progress',
  AUTO_SHOW_TYPE_HIDE: 'hide',
} as const
