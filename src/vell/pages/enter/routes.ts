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
  '/enter/launch-confirm': {
    component: () => import('./confirm/LaunchConfirm'),
    excavator: () => import('./confirm/LaunchConfirm'),
  },
  '/enter/upload-sign-file': {
    component: () => import('./confirm/UploadSignFile'),
    excavator: () => import('./confirm/UploadSignFile'),
  },
  '/enter/trainer-form': { component: () => import('./trainer/TrainerForm') },
  '/enter/cancel': {
    component: () => import('./cancel/Cancel'),
    excavator: () => import('./cancel/CancelExcavator'),
  },
  '/enter/change-time': { component: () => import('./change/ChangeTime') },
  '/enter/change-device-time': { component: () => import('./change/ChangeDeviceTime') },
  '/enter/sign': {
    component: () => import('./confirm/Sign'),
    excavator: () => import('./confirm/Sign'),
  },
  '/enter/sign-confirm-order': { component: () => import('./confirm/SignConfirmOrder') },
}
