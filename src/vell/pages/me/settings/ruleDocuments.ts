import { POLICY } from '@/services/constants/policy'
import { deployment } from '@/services/deployment'
import { staticPages } from '@/services/staticPages'

export type RuleDocument = { label: string; uri: string }

export const legalPages: RuleDocument[] = [
  { label: '用户协议', uri: POLICY.userProtocol },
  { label: '隐私政策', uri: POLICY.privacyPolicy },
]

export const merchantPages: RuleDocument[] = [
  { label: '充值服务协议', uri: staticPages.rechargeAgreement },
  { label: '线索退款规则', uri: staticPages.leadRefundRules },
]

/** The documents' titles, each with its path on the document site. */
const rules = {
  设备报停服务标准: 'tenant_rule/equipment-stop-service-standard',
  索赔服务标准: 'tenant_rule/claims-service-standards',
  维保服务标准: 'tenant_rule/maintenance-service-standard',
  工程设备报停协议: 'tenant_rule/engineering-equipment-report-stop-agreement',
  高机设备操作安全告知: 'common_rule/high-level-equipment-operation-safety-notice',
  高机设备管理操作规范: 'common_rule/high-level-equipment-management-operation-specification',
  高空车安全技术交底表: 'common_rule/high-altitude-vehicle-safety-technical-disclosure-table',
  高空作业平台使用应急预案: 'common_rule/emergency-plan-for-the-use-of-aerial-work-platforms',
}

export const rulePages: RuleDocument[] = Object.entries(rules).map(([label, key]) => ({
  label,
  uri: `${deployment.DOCUMENT_SITE_URL}/static/${key}.html`,
}))
