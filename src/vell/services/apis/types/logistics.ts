import type { AddressRecord, Amount, Id, Sparse } from './shared'

type Carriage = {
  expressOrderCode: string
  storeName: string
  /** The driver hands the machines over in the store's name. */
  driverDelivery: boolean
  distanceStr: string
  loadingInfo: Sparse<{ contacts: string; loadingTime: string | number; loadingAddress: AddressRecord }>
  unloadingInfo: Sparse<{ contacts: string; unloadingTime: string | number; unloadingAddress: AddressRecord }>
  deviceCustomerSellItems: Sparse<{ deviceImgUrl: string; deviceName: string; num: Amount }>[]
}

/** What a carrier has to move for one notice. */
export type CarrierOrder = Sparse<
  Carriage & {
    expressOrderId: Id
    expressOrderStatus: string
    enableRedispatch: boolean
    noticeTicketType: string
    noticeTicketId: Id
  }
>

/** What one vehicle moves of it. */
export type TransportWorkOrder = Sparse<
  Carriage & { transportWorkOrderId: Id; transportWorkOrderStatus: string }
>

export type LogisticsCounts = Sparse<{
  expressOrderStatistics: Sparse<{
    pendingExpressOrderCount: number
    processingExpressOrderCount: number
    completedExpressOrderCount: number
    unconfirmedExpressOrderCount: number
    canceledExpressOrderCount: number
  }>
  transportWorkOrderStatistics: Sparse<{
    pendingTransportWorkOrderCount: number
    processingTransportWorkOrderCount: number
    completedTransportWorkOrderCount: number
    unconfirmedTransportWorkOrderCount: number
    canceledTransportWorkOrderCount: number
  }>
}>

export type OrderTabCounts = Sparse<{
  servicingTabCountVo: Sparse<{ allCount: number; ingCount: number; endCount: number }>
}>

/** What the merchant's rules say of a time on site. */
export type NoticeTimeRule = Sparse<{
  operable: boolean
  noOperableMsg: string
  /** Parts of the message that stand out. */
  msgSymbols: string[]
  extendParams: Sparse<{ canStartTime: string }>
}>
