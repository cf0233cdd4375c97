import type {
  AdditionFee,
  AddressRecord,
  Authorizer,
  City,
  CollectionObject,
  CustomerRecord,
  DemandLine,
  DeviceBrand,
  DeviceLocation,
  EnterpriseRecord,
  ExitDestination,
  ExtraCostLine,
  Id,
  InspectionFee,
  MessageRecord,
  ProjectRecord,
  ReadyTicketCounts,
  ReceivableProject,
  RefitType,
  RepairPartLine,
  SalesPerson,
  Sparse,
  StorageLocation,
  TransferAsset,
  UnlabelledDevice,
  VisitRecord,
} from './apis/types'

/** Events that carry nothing. */
type Signal =
  | 'ENTER_NOTICE_DETAIL_REFRESH'
  | 'LOGISTICS_LIST_REFRESH'
  | 'TRANSPORTLIST_LIST_REFRESH'
  /** Any record may have changed: each `List` hears it, and each `useRequest` that loads anew by itself. */
  | 'change:records'
  | 'merchant:edit'
  | 'navigate:upload-success'
  | 'pick:merchant-category'
  | 'refresh:after-handover-customer'
  | 'refresh:business-form'
  | 'refresh:business-form-sign-subject'
  /** Only the numbers at the tabs of the opportunities or the leads. */
  | 'refresh:count'
  | 'refresh:count:reorganized-order'
  | 'refresh:customer'
  | 'refresh:customer-detail'
  | 'refresh:customer-sign'
  | 'refresh:delivery-detail'
  /** The details of an opportunity or a lead (线索). */
  | 'refresh:detail'
  | 'refresh:detail:repair'
  | 'refresh:enterprise-subject-detail'
  | 'refresh:enterprise-subject-list'
  | 'refresh:exit-stock-device-list'
  /** Opportunities or leads (线索). */
  | 'refresh:list'
  | 'refresh:lead-hall'
  | 'refresh:list:device'
  | 'refresh:list:reorganized-order'
  | 'refresh:list:repair'
  | 'refresh:order-detail'
  /** Lease orders. */
  | 'refresh:order-list'
  | 'refresh:prepay-amount-list'
  | 'refresh:project-billing-list'
  | 'refresh:storage-location'
  | 'refresh:store-detail'
  | 'refresh:transport-list'
  | 'refresh:unlinked-amount-list'
  | 'session:next'
  | 'success:enter-confirm'
  | 'success:enter-distribution'
  | 'success:exit-distribution'
  | 'trigger:hasReadAndAuthorize'
  | 'update:lead-record'

/**
 * The app's events by name, each with what it carries. Only these can be sent and heard. Here stand those that page
 * groups send to one another; a file whose own types an event carries adds it itself:
 *
 *     declare module '@/services/appEvents' {
 *       interface AppEvents {
 *         'change:region': RegionValue
 *       }
 *     }
 */
export interface AppEvents extends Record<Signal, void> {
  /** What the platform's web pages send, and what is meant for them: their own names after "H5_". */
  [name: `H5_${string}`]: unknown
  H5_SETTLE_IN: Sparse<{ submit: boolean }> | null | undefined
  H5_SWITCH_TAB: Sparse<{ url: string }> | null | undefined
  'H5_refresh:list:order': Sparse<{ page: string }> | null | undefined

  // Answers of picking screens.
  'change:addition-fee': { data?: AdditionFee | null; index?: number }
  'change:address': AddressRecord
  'change:city': City
  'change:debtor-picker': { value?: CollectionObject | null }
  /** By the id of the model. */
  'change:device': Record<string, DemandLine>
  /** With `num` 0 the line goes. */
  'change:device-form': { value?: DemandLine | null }
  'change:enterprise': EnterpriseRecord
  'change:order-authorizers': { checkedList: Authorizer[] }
  'change:repair-extra-cost': ExtraCostLine
  'change:repair-parts': RepairPartLine
  'change:repair-parts-cost': { value?: RepairPartLine[] | null }
  'device-brand-item': { item: DeviceBrand }
  'device-location-item': { item: DeviceLocation }
  INSPECTION_ADD_FEE: InspectionFee
  'pick:businessDeveloper': SalesPerson
  'pick:customer': CustomerRecord
  /** By the id of the customer. */
  'pick:customer:multiple': Record<string, CustomerRecord>
  'pick:debt-project': { value?: ReceivableProject[] | null }
  /** For one of several fields, by its index. */
  [name: `pick:location-${number}`]: ExitDestination
  'pick:map': { value: AddressRecord }
  /** A list when several may be picked. */
  'pick:project': ProjectRecord | ProjectRecord[]
  'pick:property': TransferAsset[]
  // The brace is no mistake: the web pages use these very names.
  'pick:storage-in}': StorageLocation
  'pick:storage-out}': StorageLocation
  SELECT_FACTORY: UnlabelledDevice

  // Something was saved, deleted or read.
  'change:lead': { index?: number; data: VisitRecord }
  /** Without an id any of them may have changed. */
  'change:project': { id?: Id | null }
  ENTER_ADD_TRAINER: Sparse<{ id: Id }>
  'merchant:detail': { contractId?: Id | null }
  'merchant:submit': object
  'message:read': MessageRecord
  /** Entry or exit notices: the lists of both reload. Without `page` only the counts at the order tabs do. */
  'refresh:list:order': { page: 'enter' | 'exit' } | undefined

  // Figures at tabs.
  'load:approval-waiting-count': { count?: unknown }
  'load:device-tab-count': ReadyTicketCounts
  'refresh:enter-list:count': { count: number }
  'refresh:exit-list:count': { count: number }
  'refresh:order-list:count': { count: number }
  'overflow-refresh:order-list:count': { count: number }

  // Between the parts of one screen.
  'change:imageCode': { uuid: string; code: string }
  'change:rightText': { text?: string | null }
  'change:rightText:toast': { toastTip?: string | null }
  /** Whether blocks of a visit can be deleted. */
  'enable:purpose': boolean
  'modify:price:data': RefitType[]
  /** Turns the picture with that index by a quarter. */
  'to-roatt-event': { index: number }
  'update:purpose': { type: 'add' } | { type: 'delete'; index?: number }

  /** What a web page wants to share. */
  'show:share': object
}
