import { unbuilt } from '@/components/unbuilt'
import type { FileRecord, HeldId, Id, NoticeKey, NoticeTicket, Sparse } from '@/services/apis/types'
import type { RouteTable, Twinned } from '@/services/routes'

export interface EnterRoutes {
  '/enter/detail': Twinned & {
    noticeId: HeldId
    warehouseTicketId?: HeldId
    /** The vehicle that shows first. */
    transportWorkOrderId?: HeldId
  }
  '/enter/launch-confirm': Twinned & NoticeKey
  '/enter/upload-sign-file': Twinned &
    NoticeKey & {
      deviceInstanceIds?: Id[]
      confirmOrderFileList?: FileRecord[]
    }
  /** With the fields of a trained person: to edit him. */
  '/enter/trainer-form': { noticeOrderId: HeldId; deliveryOrderId: HeldId } & Sparse<{
    id: Id
    name: string
    idCardNo: string
    operationNo: string
  }>
  '/enter/cancel': Twinned & { noticeTicketId: HeldId; noticeType?: string | null }
  '/enter/change-time': NoticeTicket
  '/enter/change-device-time': NoticeKey & { deliveryTicketId: HeldId; leaseTime?: string | null }
  '/enter/sign': Twinned & NoticeKey
  '/enter/sign-confirm-order': NoticeKey & {
    deliveryTicketId: HeldId
    defaultLeaseTime?: string | null
    canUpdateLeaseTime?: boolean
    merchantCustomerId?: HeldId
  }
}

declare module '@/services/routes' {
  interface Routes extends EnterRoutes {}
}

export const enterRoutes: RouteTable<EnterRoutes> = {
  '/enter/detail': {
    component: () => import('./detail/EnterDetail'),
    excavator: () => import('./detail/EnterDetailExcavator'),
  },
  '/enter/launch-confirm': { component: unbuilt, excavator: unbuilt },
  '/enter/upload-sign-file': { component: unbuilt, excavator: unbuilt },
  '/enter/trainer-form': { component: unbuilt },
  '/enter/cancel': {
    component: () => import('./cancel/Cancel'),
    excavator: () => import('./cancel/CancelExcavator'),
  },
  '/enter/change-time': { component: () => import('./change/ChangeTime') },
  '/enter/change-device-time': { component: () => import('./change/ChangeDeviceTime') },
  '/enter/sign': { component: unbuilt, excavator: unbuilt },
  '/enter/sign-confirm-order': { component: unbuilt },
}
