import type { PermissionNode } from '@/services/apis/types'

const words = (text: string) => text.trim().split(/\s+/)

/** What a user may do, as the server names it, by the job that needs it. */
const jobs = {
  sales: words(`
    CRM FILTER_BD EDIT_BD VISIT_PROJECT VISIT_PROJECT_EXPERIMENTAL
    BUSINESS_ADD BUSINESS_EDIT BUSINESS_COPY BUSINESS_DEFEAT
    CLUE_ADD CLUE_EDIT CLUE_COPY CLUE_CONVERT CLUE_DEFEAT CLUE_TRANSFER CRM_MARKETING_CLUE
    CUSTOMER_ADD CUSTOMER_EDIT CUSTOMER_COPY PROJECT_ADD PROJECT_EDIT ENTERPRISE_SUBJECT
    ORDER_SIGN ORDER_VIEW`),
  orders: words(`
    ORDER ORDER_LIST ORDER_SERVING ORDER_EDIT ORDER_CANCEL ORDER_APPROVE_PROGRESS ORDER_APPROVE_RESULT
    ORDER_RECEIVE_MONEY ORDER_LOOK_ATTACHMENT ORDER_ENTER ORDER_EXIT ORDER_CHANGE_DEVICE
    ORDER_RELEASE_PREPAYMENT ORDER_STAGE_SIGNING_APPLY ORDER_STAGE_SIGNING_CANCEL ORDER_UPLOAD
    ORDER_UPLOAD_PERSONAL PRIVATE_ACCOUNT_PAY ORDER_LAUNCH_SIGN ORDER_SEND_CONFIRM ORDER_WORK_SHEET`),
  notices: words(`
    ORDER ORDER_NOTICE ORDER_NOTICE_STOCK ORDER_NOTICE_STOCK_VIEW ORDER_NOTICE_VERIFY ORDER_NOTICE_VERIFY_SCAN
    ORDER_NOTICE_VERIFY_EDIT ORDER_NOTICE_ENTER_VERIFY ORDER_NOTICE_EXIT_VERIFY ORDER_NOTICE_SIGN
    ORDER_NOTICE_SIGN_ENTER_NOTICE ORDER_NOTICE_SIGN_EXIT_NOTICE ORDER_NOTICE_PEOPLE_ADD
    ORDER_NOTICE_LOGISTICS_VIEW ORDER_NOTICE_LOGISTICS_ADD ORDER_NOTICE_ENTER_DISPATCH
    ORDER_NOTICE_EXIT_DISPATCH ORDER_NOTICE_ENTER_CONFIRM ORDER_NOTICE_EXIT_CONFIRM
    ORDER_NOTICE_ENTER_CANCEL ORDER_NOTICE_EXIT_CANCEL ORDER_NOTICE_CHANGE_ENTER_TIME
    ORDER_NOTICE_CHANGE_EXIT_TIME ORDER_NOTICE_CHANGE_DELIVERY_TIME ORDER_NOTICE_CHANGE_EXIT_DEVICE
    ORDER_NOTICE_DETAIL_ENTER_TO_ORDER ORDER_NOTICE_EXIT_TO_ORDER ORDER_NOTICE_DETAIL_TRANSPORT_DETAIL
    ORDER_NOTICE_DETAIL_DEVICE_VERIFY ORDER_NOTICE_DETAIL_TRAINER ORDER_NOTICE_DEVICE_ENTER_WAREHOUSE
    ORDER_NOTICE_VIEW_ENTER_WAREHOUSE_DEVICE`),
  devices: words(`
    DEVICE DEVICE_STOCK DEVICE_SHELVES TRANSFER_ADD ACN_LENDING_ORDER ACN_RETURN_ORDER REORGANIZED_ORDER
    REORGANIZED_ORDER_DISPATCH REORGANIZED_ORDER_MONITOR REORGANIZED_ORDER_CHECK REORGANIZED_ORDER_CLEAN`),
  repairs: words(`
    REPAIR_ORDER REPAIR_ORDER_CREATE REPAIR_DETAIL REPAIR_DISPATCH REPAIR_DISPATCH_CHANGE
    REPAIR_CONTACT REPAIR_CLOCK REPAIR_PHONE_COMPLETION REPAIR_INSPECTION_DETAIL REPAIR_CHANGE_DEVICE
    REPAIR_DEVICE_FAULTLESS REPAIR_SUBMIT_ERR REPAIR_SUBMIT_ERR_EDIT REPAIR_SUBMIT_RESULT
    REPAIR_SUBMIT_RESULT_EDIT REPAIR_PROGRESS REPAIR_APPROVE_PROGRESS REPAIR_DAMAGE_CREATE
    DAMAGE_DETAIL`),
  repairApprovals: words('REPAIR_ORDER_APPROVE REPAIR_TO_APPROVE REPAIR_CONFIRM_COMPLETE'),
  money: words(`
    PROJECT_BILLING PROJECT_BILLING_PREPAY_LIST ACCOUNT_AMOUNT REFUND INVOICE INVOICE_APPLY
    RECEIVABLE_REDUCTION BILLING_SUPPLEMENT SERVICE_CHARGE`),
  lead: words('BUSINESS_APPROVE CLUE_DISPATCH CUSTOMER_HANDOVER TEAM_HANDOVER_CUSTOMER'),
  carrier: words(`
    ORDER ORDER_LOGISTICS ORDER_LOGISTICS_CAR_VIEW ORDER_LOGISTICS_DISPATCH ORDER_LOGISTICS_REDISPATCH
    ORDER_LOGISTICS_DISPATCH_CONFIRM ORDER_TRANSPORT ORDER_TRANSPORT_VIEW ORDER_TRANSPORT_LOGISTICS_VIEW`),
  driver: words(`
    ORDER ORDER_TRANSPORT ORDER_TRANSPORT_VIEW ORDER_TRANSPORT_LOGISTICS_VIEW ORDER_TRANSPORT_VIEW_LOAD_CLOCK
    ORDER_TRANSPORT_VIEW_LOADING ORDER_TRANSPORT_VIEW_UNLOAD_CLOCK ORDER_TRANSPORT_VERIFY_SCAN LBS_COMMON`),
} satisfies Record<string, string[]>

const all = (...parts: string[][]) => [...new Set(parts.flat())]

export type Role = keyof typeof roles

type Menu = Record<string, string[]>

const marketing = words(`
  CRM_MARKETING_LEAD_BD CRM_MARKETING_CUSTOMER CRM_MARKETING_PROJECT CRM_MARKETING_CLUE CRM_MARKETING_BUSINESS
  CRM_MARKETING_PRICE CRM_MARKETING_RANK CRM_FEE_CALCULATOR`)

/** Each role's rights and its workbench menu. */
export const roles = {
  manager: {
    label: '店长',
    authorities: all(
      jobs.sales,
      jobs.orders,
      jobs.notices,
      jobs.devices,
      jobs.repairs,
      jobs.repairApprovals,
      jobs.money,
      jobs.lead,
      ['BILL', 'REPAIRE_TAB'],
    ),
    menu: {
      CRM_MARKETING: [...marketing, 'CRM_MARKETING_LEAD_MANAGER', 'CRM_MARKETING_DASHBOARD', 'MODULE_MANAGE'],
      CRM_PERFORMANCE: words('CRM_PERFORMANCE_REPAIR CRM_TRANSFER CRM_TRANSPORT'),
    },
  },
  sales: {
    label: '销售',
    authorities: all(jobs.sales, jobs.orders, jobs.money, ['BILL']),
    // The sales staff get the newer form for visits.
    menu: { CRM_MARKETING: ['CRM_MARKETING_LEAD_BD_NEW', ...marketing] },
  },
  warehouse: {
    label: '仓管',
    authorities: all(jobs.notices, jobs.devices, words('CRM REPAIR_ORDER REPAIR_ORDER_CREATE REPAIR_DETAIL')),
    menu: { CRM_PERFORMANCE: ['CRM_TRANSFER'] },
  },
  repairer: {
    label: '维修',
    authorities: all(
      jobs.repairs,
      words('REPAIRE_TAB DEVICE REORGANIZED_ORDER REORGANIZED_ORDER_CHECK REORGANIZED_ORDER_CLEAN'),
    ),
    menu: {},
  },
  excavator: {
    label: '挖机店员',
    authorities: all(
      jobs.sales,
      jobs.notices,
      jobs.devices,
      jobs.repairs,
      jobs.repairApprovals,
      jobs.money,
      jobs.lead,
      jobs.orders,
      ['BILL_EXCAVATOR', 'BILLING_LOOK_EXCAVATOR', 'BILLING_CREATE_CUSTOM_EXCAVATOR'],
    ),
    menu: {
      CRM_MARKETING: words(`
        CRM_BUSINESS CRM_ORDER CRM_MARKETING_CUSTOMER CRM_MARKETING_PROJECT CRM_MARKETING_CLUE
        CRM_MARKETING_LEAD_BD CRM_FEE_CALCULATOR`),
      CRM_PERFORMANCE: words(`
        CRM_ENTER CRM_EXIT CRM_TRANSPORT CRM_TRANSFER CRM_SUSPENSION CRM_REPAIR
        CRM_DAMAGE`),
    },
  },
  carrier: { label: '物流商', authorities: jobs.carrier, menu: {} },
  driver: { label: '司机', authorities: jobs.driver, menu: {} },
  merchant: { label: '商户', authorities: [], menu: {} },
} satisfies Record<string, { label: string; authorities: string[]; menu: Menu }>

const leaf = (permissionCode: string): PermissionNode => ({ permissionCode, children: [] })

/** The tree of the same rights; the workbench reads its menu, without what the store hides, from the node "CRM". */
export function permissionTree(role: Role, hidden: string[] = []): PermissionNode[] {
  const { authorities, menu } = roles[role]
  const groups = Object.entries<string[]>(menu).map(([permissionCode, codes]) => ({
    permissionCode,
    children: codes.filter((code) => !hidden.includes(code)).map(leaf),
  }))
  return authorities.map((code) => (code === 'CRM' ? { permissionCode: code, children: groups } : leaf(code)))
}
