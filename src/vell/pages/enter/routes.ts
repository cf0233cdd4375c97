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
    title: '进场详情',
    component: () => import('./detail/EnterDetail'),
    excavator: () => import('./detail/EnterDetailExcavator'),
  },
  '/enter/launch-confirm': {
    title: '发起确认',
    component: () => import('./confirm/LaunchConfirm'),
    excavator: true,
  },
  '/enter/upload-sign-file': {
    title: '上传签署单据',
    component: () => import('./confirm/UploadSignFile'),
    excavator: true,
  },
  '/enter/trainer-form': { title: '添加接受培训人员', component: () => import('./trainer/TrainerForm') },
  '/enter/cancel': {
    title: '取消通知',
    component: () => import('./cancel/Cancel'),
    excavator: () => import('./cancel/CancelExcavator'),
  },
  '/enter/change-time': { title: '修改时间', component: () => import('./change/ChangeTime') },
  '/enter/change-device-time': { title: '修改时间', component: () => import('./change/ChangeDeviceTime') },
  '/enter/sign': { title: '选择确认方式', component: () => import('./confirm/Sign'), excavator: true },
  '/enter/sign-confirm-order': { title: '签署确认单', component: () => import('./confirm/SignConfirmOrder') },
}
