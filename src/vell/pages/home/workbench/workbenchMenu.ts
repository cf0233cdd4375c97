import { IconCalculatorColorful } from '@/kit/icons/IconCalculatorColorful'
import { IconCrmDashboard } from '@/kit/icons/IconCrmDashboard'
import { IconExcavatorEnter } from '@/kit/icons/IconExcavatorEnter'
import { IconExcavatorEnterLogistics } from '@/kit/icons/IconExcavatorEnterLogistics'
import { IconExcavatorExit } from '@/kit/icons/IconExcavatorExit'
import { IconExcavatorOutbound } from '@/kit/icons/IconExcavatorOutbound'
import { IconExcavatorWarehousing } from '@/kit/icons/IconExcavatorWarehousing'
import { IconListColorful } from '@/kit/icons/IconListColorful'
import { IconMenuBusiness } from '@/kit/icons/IconMenuBusiness'
import { IconMenuBusinessExcavator } from '@/kit/icons/IconMenuBusinessExcavator'
import { IconMenuClue } from '@/kit/icons/IconMenuClue'
import { IconMenuCustomer } from '@/kit/icons/IconMenuCustomer'
import { IconMenuExcavatorDamage } from '@/kit/icons/IconMenuExcavatorDamage'
import { IconMenuExcavatorRepair } from '@/kit/icons/IconMenuExcavatorRepair'
import { IconMenuLead } from '@/kit/icons/IconMenuLead'
import { IconMenuLeadManager } from '@/kit/icons/IconMenuLeadManager'
import { IconMenuOrder } from '@/kit/icons/IconMenuOrder'
import { IconMenuPrice } from '@/kit/icons/IconMenuPrice'
import { IconMenuProject } from '@/kit/icons/IconMenuProject'
import { IconMenuRepair } from '@/kit/icons/IconMenuRepair'
import { IconMenuSuspension } from '@/kit/icons/IconMenuSuspension'
import { IconMenuTransfer } from '@/kit/icons/IconMenuTransfer'
import { IconRank } from '@/kit/icons/IconRank'
import type { PermissionNode, UserExtra } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { IconComponent } from '@/services/overlays'
import type { RouteTarget } from '@/services/routes'

type User = { userExtra: UserExtra | null; can: (code: string) => boolean }

export type Entry = {
  name: string
  Icon: IconComponent
  /** Told to the analytics on a tap. */
  event?: string
  /** Without one a tap does nothing. */
  target?: RouteTarget | ((user: User) => RouteTarget)
}

const page = (uri: string): RouteTarget => ['/single-webview', { uri }]

const groups: Record<string, string> = { CRM_MARKETING: '营销管理', CRM_PERFORMANCE: '履约管理' }

const entries: Record<string, Entry> = {
  CRM_MARKETING_LEAD_MANAGER: {
    name: '陪访管理',
    Icon: IconMenuLeadManager,
    event: 'rizad_crm_home_lead_ck',
    target: ['/lead', { role: 'manager' }],
  },
  CRM_MARKETING_LEAD_BD: {
    name: '跑动管理',
    Icon: IconMenuLead,
    event: 'rizad_crm_home_lead_ck',
    target: ['/visit/form'],
  },
  CRM_MARKETING_LEAD_BD_NEW: {
    name: '跑动管理',
    Icon: IconMenuLead,
    target: ['/visit/form', { experimental: true }],
  },
  CRM_MARKETING_CUSTOMER: {
    name: '客户管理',
    Icon: IconMenuCustomer,
    event: 'rizad_crm_home_customer_ck',
    target: ['/customer'],
  },
  CRM_MARKETING_PROJECT: {
    name: '工程管理',
    Icon: IconMenuProject,
    event: 'rizad_crm_home_project_ck',
    target: ['/project/list'],
  },
  CRM_MARKETING_CLUE: {
    name: '线索管理',
    Icon: IconMenuClue,
    event: 'rizad_crm_home_trace_ck',
    target: ['/clue'],
  },
  CRM_MARKETING_BUSINESS: {
    name: '商机签约',
    Icon: IconMenuBusiness,
    event: 'rizad_crm_home_chance_ck',
    target: ['/business'],
  },
  CRM_BUSINESS: {
    name: '意向管理',
    Icon: IconMenuBusinessExcavator,
    event: 'rizad_crm_home_chance_ck',
    target: ['/business'],
  },
  CRM_ORDER: {
    name: '订单管理',
    Icon: IconMenuOrder,
    event: 'rizad_crm_home_chance_ck',
    target: ['/order/list'],
  },
  CRM_MARKETING_PRICE: {
    name: '价库查询',
    Icon: IconMenuPrice,
    target: ['/webview', { uri: '/league/query-tool/add-device' }],
  },
  CRM_MARKETING_RANK: { name: '排行榜', Icon: IconRank, target: ['/rank/list'] },
  CRM_MARKETING_DASHBOARD: { name: '数据看板', Icon: IconCrmDashboard, target: ['/dashboard'] },
  CRM_FEE_CALCULATOR: {
    name: '费用计算',
    Icon: IconCalculatorColorful,
    target: page('/v2/pages/bill/fee-calculator'),
  },
  MODULE_MANAGE: {
    name: '自定义菜单',
    Icon: IconListColorful,
    target: ({ userExtra }) =>
      page(
        `/v2/pages/module/manage?merchantId=${userExtra?.merchantId ?? ''}&storeId=${userExtra?.storeId ?? ''}`,
      ),
  },
  CRM_PERFORMANCE_REPAIR: { name: '报修管理', Icon: IconMenuRepair, target: page('/v2/pages/repair/list') },
  CRM_ENTER: {
    name: '进场',
    Icon: IconExcavatorEnter,
    target: ['/order/enter-exit-list', { noticeType: 'ENTER_NOTICE' }],
  },
  CRM_EXIT: { name: '退场', Icon: IconExcavatorExit, target: ['/exit/excavator-list'] },
  CRM_INBOUND: { name: '入库', Icon: IconExcavatorWarehousing },
  CRM_OUTBOUND: { name: '出库', Icon: IconExcavatorOutbound },
  CRM_TRANSPORT: {
    name: '运单',
    Icon: IconExcavatorEnterLogistics,
    target: page('/v2/pages/fulfillment/transportlist'),
  },
  CRM_TRANSFER: {
    name: '调拨',
    Icon: IconMenuTransfer,
    target: ({ can }) => [can('TRANSFER_ADD') ? '/device-transfer/form' : '/device-transfer/list'],
  },
  CRM_SUSPENSION: {
    name: '报停',
    Icon: IconMenuSuspension,
    target: ({ userExtra }) =>
      page(
        `/v2/pages/suspension/list?bizGroup=${userExtra?.bizGroupCode ?? ''}&bizType=${userExtra?.bizTypeCode ?? ''}`,
      ),
  },
  CRM_REPAIR: { name: '维修', Icon: IconMenuExcavatorRepair, target: ['/repair/repair-list'] },
  CRM_DAMAGE: {
    name: '定损',
    Icon: IconMenuExcavatorDamage,
    target: page('/v2/pages/repair/identify-damage-list'),
  },
}

/** Pairs of a new entry and the old one that it replaces where the user has both. */
const successors = [
  ['CRM_MARKETING_LEAD_BD_NEW', 'CRM_MARKETING_LEAD_BD'],
  ['CRM_BUSINESS', 'CRM_MARKETING_BUSINESS'],
]

const codesOf = (node: PermissionNode | undefined) =>
  listOf(node?.children).map(({ permissionCode }) => permissionCode ?? '')

type MenuCard = { title: string; entries: (Entry & { code: string })[] }

/** The workbench as the server's permission tree allows it; codes that the app does not know are left out. */
export function workbenchMenu(permissions: PermissionNode[] | null | undefined): MenuCard[] {
  const crm = listOf(permissions).find(({ permissionCode }) => permissionCode === 'CRM')
  return listOf(crm?.children).flatMap((group) => {
    const title = own(groups, group.permissionCode) ?? own(entries, group.permissionCode)?.name
    if (!title) return []
    const codes = codesOf(group)
    const replaced = successors.flatMap(([newer = '', older]) => (codes.includes(newer) ? [older] : []))
    const shown = codes.flatMap((code) => {
      const entry = own(entries, code)
      return entry && !replaced.includes(code) ? [{ ...entry, code }] : []
    })
    return [{ title, entries: shown }]
  })
}

function own<Value>(table: Record<string, Value>, code: string | null | undefined) {
  return code && Object.hasOwn(table, code) ? table[code] : undefined
}

export const targetOf = ({ target }: Entry, user: User) =>
  typeof target === 'function' ? target(user) : target
