import type { IDENTITY } from '@/services/constants/identity'
import type { Amount, FileRecord, Id, Sparse } from './shared'

export type Identity = keyof typeof IDENTITY

export type UserInfo = Sparse<{ id: Id; phone: string; name: string; identity: Identity }>

/** The store and the merchant that the user works for. */
export type UserExtra = Sparse<{
  storeId: Id
  merchantId: Id
  merchantName: string
  /** With `bizTypeCode`, as numbers: 1 and 6 make an excavator account. */
  bizGroupCode: Id
  bizTypeCode: Id
  merchantBusinessType: number
  /** 4: settled in. */
  settleInStatus: number
  /** There while an application to settle in is under review. */
  settleInAuditId: Id
  /** 1: the account is disabled. */
  enableStatus: number
  storePics: FileRecord[]
  merchantRuleConfigVO: Sparse<{
    type: Id
    /** Freight must come from the calculation while one is possible. */
    standardFreightCost: boolean
  }>
  lat: Amount
  lng: Amount
  provinceCode: Id
  cityCode: Id
  districtCode: Id
}>

export type AuthorityItem = Sparse<{ permissionCode: string }>

export type PermissionNode = Sparse<{ permissionCode: string; children: PermissionNode[] }>

export type LoginReply = Sparse<{ access_token: string; token_type: string }>

export type SalesPerson = Sparse<{ id: Id; name: string; phone: string; currentUser: boolean }>

/** Whom a list of the sales staff's records shows at first. */
export type PresetSalesPerson = Sparse<{ id: Id; name: string; label: string }>

/** Who records a visit: the salesman ("bd"), or the manager who went along. */
export type SalesRole = 'bd' | 'manager'

/** The store's name and its key figures, at the top of the staff's home. */
export type HomePointerCard = Sparse<{ name: string; pointers: HomePointer[] }>

export type HomePointer = Sparse<{
  name: string
  value: Amount
  unit: string
  desc: string
  pageCode: string
  /** Handed whole to the screen that opens. */
  navigation: Record<string, unknown>
  storeId: Id
  merchantId: Id
}>

export type PersonalCentre = Sparse<{
  accountInfo: Sparse<{
    realName: string
    enterpriseName: string
    mobile: string
    idCardNo: string
    avatar: FileRecord
  }>
  teamInfos: Team[]
  billInfos: unknown[]
}>

/** A team is a store: its `teamId` is that store's id. */
export type Team = Sparse<{
  teamId: Id
  teamName: string
  memberList: TeamMember[]
  teamMemberCount: number
}>

export type TeamMember = Sparse<{ userId: Id; name: string; avatar: FileRecord; roleIds: Id[] }>

/** A request to close the account that still waits for the platform. */
export type ClosureApplication = Sparse<{ id: Id; applyTime: string }>

/** What must hold before an account can be closed. */
export type ClosureCheck = Sparse<{
  noHandlingWithdrawalRecordFlag: boolean
  accountIsZeroFlag: boolean
  noRefundPendingOrderFlag: boolean
}>

export type ApprovalTask = Sparse<{ processInstanceId: Id; processName: string; completeTime: string }>

export type ServiceCharge = Sparse<{ id: Id; name: string; serviceChargeAmount: Amount }>

/** The newest version in the store. */
export type AppVersion = Sparse<{
  version: string
  /** True: this user is offered no new version. */
  hitWhiteList: boolean
  /** "OPTIONAL": the user may decline. */
  upgradeStrategy: string
  upgradeDesc: string
  /** Days before the same version is offered again. */
  remindDaySpan: number
  downloadUrl: string
  title: string
  confirmBtnText: string
  cancelBtnText: string
}>
