import { codeTable } from './codeTable'

export const DEVICE_NO_TYPE = codeTable({
  UNIQUE_NO: '设备唯一编号',
  CAR_NO: '车牌号',
  OTHER: '其他',
})

export const ONLINE_STATUS = codeTable({
  UNKNOWN: '未知',
  ONLINE: '在线',
  OFFLINE: '离线',
})

export const ENGINE_MODE = {
  UNKNOWN: { label: '未知', value: 0 },
  ELECTRIC: { label: '电动', value: 1 },
  DIESEL: { label: '柴动', value: 2 },
  HYBRID: { label: '混动', value: 3 },
} as const

export const DEVICE_PARAM_DATA_TYPE = codeTable({
  TEXT: '文本',
  NUMBER: '数字',
})

export const DEVICE_ATTACHMENT_TYPE = {
  QA_CERTIFICATE: {
    label: '合格证明',
    value: 'QA_CERTIFICATE',
    type: 0,
    titleSuffix: '合格证',
    umengEvent: 'rizad_devcode_devqualify_ck',
  },
  QA_REPORT: {
    label: '检验报告',
    value: 'QA_REPORT',
    type: 1,
    titleSuffix: '检验报告',
    umengEvent: 'rizad_devcode_devtestreport_ck',
  },
  POLICY: {
    label: '保单',
    value: 'POLICY',
    type: 2,
    titleSuffix: '保单',
    umengEvent: 'rizad_devcode_devinsurance_ck',
  },
  PRODUCT_MANUAL: {
    label: '产品说明书',
    value: 'PRODUCT_MANUAL',
    type: 3,
    titleSuffix: '说明书',
    umengEvent: 'rizad_devcode_devconfigdetail_ck',
  },
} as const

/** Filter groups: `id` names the group in the search dictionary and the parameter that carries the choice. */
export const DEVICE_FILTER_TYPE = {
  CATEGORY: { label: '品类', value: 'CATEGORY', id: 2, sort: 1, multiple: false },
  GOODS: { label: '商品', value: 'GOODS', id: 3, sort: 2, multiple: false },
  MODEL: { label: '型号', value: 'MODEL', id: 4, sort: 3, multiple: true },
  WAREHOUSE: { label: '仓库', value: 'WAREHOUSE', id: 1, sort: 4, multiple: false },
} as const

export const PROJECT_FILTER_TYPE = {
  CATEGORY: { label: '工程所在地', value: 'CATEGORY', id: 2, sort: 1 },
} as const
