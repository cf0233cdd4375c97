/** What a user may see and do: the codes of the user's authority list. "REPAIRE_TAB" is spelled as the server does. */
export const AUTH = {
  order: {
    tab: { label: '订单管理', value: 'ORDER' },
    transport: {
      tab: { label: '运输工单', value: 'ORDER_TRANSPORT' },
      viewLogistics: { label: '查看物流', value: 'ORDER_TRANSPORT_LOGISTICS_VIEW' },
      view: { label: '查看详情', value: 'ORDER_TRANSPORT_VIEW' },
    },
    logistics: {
      tab: { label: '承运单', value: 'ORDER_LOGISTICS' },
      viewCar: { label: '查看车辆', value: 'ORDER_LOGISTICS_CAR_VIEW' },
      dispatch: { label: '前往派车', value: 'ORDER_LOGISTICS_DISPATCH' },
      redispatch: { label: '修改派车信息', value: 'ORDER_LOGISTICS_REDISPATCH' },
    },
    dispatch: {
      confirm: { label: '确认派车', value: 'ORDER_LOGISTICS_DISPATCH_CONFIRM' },
    },
    order: {
      tab: { label: '签约订单', value: 'ORDER_LIST' },
    },
    notice: {
      tab: { label: '进退场通知', value: 'ORDER_NOTICE' },
      dispatch: { label: '前往派车', value: 'ORDER_LOGISTICS_DISPATCH' },
      stock: { label: '设备出库', value: 'ORDER_NOTICE_STOCK' },
      viewStock: { label: '查看出库设备', value: 'ORDER_NOTICE_STOCK_VIEW' },
      verify: { label: '前往验机', value: 'ORDER_NOTICE_VERIFY' },
      sign: { label: '前往签收', value: 'ORDER_NOTICE_SIGN' },
      addPeople: { label: '添加培训人员', value: 'ORDER_NOTICE_PEOPLE_ADD' },
      viewLogistics: { label: '查看物流', value: 'ORDER_NOTICE_LOGISTICS_VIEW' },
      addLogistics: { label: '提交物流承运单', value: 'ORDER_NOTICE_LOGISTICS_ADD' },
    },
    serving: {
      tab: { label: '服务中', value: 'ORDER_SERVING' },
    },
    delivery: {
      loadClock: { label: '装车地打卡', value: 'ORDER_TRANSPORT_VIEW_LOAD_CLOCK' },
      unloadClock: { label: '卸车地打卡', value: 'ORDER_TRANSPORT_VIEW_UNLOAD_CLOCK' },
      loading: { label: '装车', value: 'ORDER_TRANSPORT_VIEW_LOADING' },
    },
    inspection: {
      scan: { label: '扫码验机', value: 'ORDER_NOTICE_VERIFY_SCAN' },
      edit: { label: '修改验机信息', value: 'ORDER_NOTICE_VERIFY_EDIT' },
    },
  },
  device: {
    tab: { label: '设备管理', value: 'DEVICE' },
    stock: {
      action: { label: '设备库存', value: 'DEVICE_STOCK' },
    },
  },
  lbs: {
    common: { label: 'LBS公共服务', value: 'LBS_COMMON' },
  },
  crm: {
    tab: { label: 'CRM Tab', value: 'CRM' },
  },
  repair: {
    tab: { label: '维修工单-订单tab', value: 'REPAIRE_TAB' },
    detail: { label: '场外维修工单详情页', value: 'REPAIR_DETAIL' },
    dispatch: { label: '派工', value: 'REPAIR_DISPATCH' },
    dispatchChange: { label: '更改派工', value: 'REPAIR_DISPATCH_CHANGE' },
    contact: { label: '已联系客户', value: 'REPAIR_CONTACT' },
    clock: { label: '右滑到达现场', value: 'REPAIR_CLOCK' },
    phoneCompletion: { label: '已远程解决点这里（电话完工）', value: 'REPAIR_PHONE_COMPLETION' },
    inspectionDetail: { label: '验机详情', value: 'REPAIR_INSPECTION_DETAIL' },
    changeDevice: { label: '更换设备', value: 'REPAIR_CHANGE_DEVICE' },
    faultless: { label: '设备无故障点这里', value: 'REPAIR_DEVICE_FAULTLESS' },
    submitErr: { label: '填写故障信息', value: 'REPAIR_SUBMIT_ERR' },
    submitErrEdit: { label: '修改故障信息', value: 'REPAIR_SUBMIT_ERR_EDIT' },
    submitResult: { label: '提交处理结果', value: 'REPAIR_SUBMIT_RESULT' },
    submitResultEdit: { label: '重新提交处理结果', value: 'REPAIR_SUBMIT_RESULT_EDIT' },
    progress: { label: '工单进度', value: 'REPAIR_PROGRESS' },
    approveProgress: { label: '审批进度/审批详情', value: 'REPAIR_APPROVE_PROGRESS' },
    createDamage: { label: '创建定损单', value: 'REPAIR_DAMAGE_CREATE' },
    toApprove: { label: '去审批', value: 'REPAIR_TO_APPROVE' },
    confirmComplete: { label: '确认维修完毕', value: 'REPAIR_CONFIRM_COMPLETE' },
  },
  damage: {
    detail: { label: '维修定损单详情页', value: 'DAMAGE_DETAIL' },
  },
} as const
