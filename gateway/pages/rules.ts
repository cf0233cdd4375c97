/** The platform's rules and standards, by their place on the document site. */
export const rules: Record<string, { title: string; parts: [string, string][] }> = {
  'recharge-agreement': {
    title: '充值服务协议',
    parts: [
      ['充值', '充值金额进入商户在平台的账户，可用于购买线索、卡包等服务。'],
      ['使用', '账户余额仅限本商户使用，不能转让。'],
    ],
  },
  'lead-refund-rules': {
    title: '线索退款规则',
    parts: [
      ['可以退款', '线索电话为空号、客户否认有租赁需求的，可在购买后 7 天内申请退款。'],
      ['退款去向', '审核通过后，款项或卡券按原支付方式退回。'],
    ],
  },
  'card-rules': {
    title: '卡购买使用规则',
    parts: [
      ['使用', '购买线索时用卡抵扣，每条线索限用一张，抵扣金额以支付页面为准。'],
      ['有效期', '卡在有效期内可多次使用，过期后不再抵扣。线索退款后，已抵扣的金额自动退回。'],
    ],
  },
  'tenant_rule/equipment-stop-service-standard': {
    title: '设备报停服务标准',
    parts: [['报停时间', '当日 18:00 前提出的报停，自次日零时起停止计费。']],
  },
  'tenant_rule/claims-service-standards': {
    title: '索赔服务标准',
    parts: [['定损', '设备退场验收后 3 个工作日内出具定损单，双方确认后进入索赔流程。']],
  },
  'tenant_rule/maintenance-service-standard': {
    title: '维保服务标准',
    parts: [['响应', '接到报修后 30 分钟内联系现场，市区 4 小时内到场。']],
  },
  'tenant_rule/engineering-equipment-report-stop-agreement': {
    title: '工程设备报停协议',
    parts: [['报停条件', '连续停工 3 天及以上，可以为现场的工程设备申请报停。']],
  },
  'common_rule/high-level-equipment-operation-safety-notice': {
    title: '高机设备操作安全告知',
    parts: [['作业前', '检查设备外观、液压和制动，佩戴安全带并挂牢。']],
  },
  'common_rule/high-level-equipment-management-operation-specification': {
    title: '高机设备管理操作规范',
    parts: [['人员', '操作人员须持证上岗，严禁超载和斜坡作业。']],
  },
  'common_rule/high-altitude-vehicle-safety-technical-disclosure-table': {
    title: '高空车安全技术交底表',
    parts: [['交底内容', '现场负责人与操作人员逐项确认设备状态、作业环境和应急联系人。']],
  },
  'common_rule/emergency-plan-for-the-use-of-aerial-work-platforms': {
    title: '高空作业平台使用应急预案',
    parts: [['设备故障', '立即停止作业，使用应急下降装置将人员安全降至地面。']],
  },
}
