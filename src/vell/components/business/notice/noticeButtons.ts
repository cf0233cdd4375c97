import type { NoticeKey as Notice } from '@/services/apis/types'
import { navigate } from '@/services/context'
import type { ButtonRow, ButtonTable } from '../hooks/useServerButtons'

type NoticeAction = keyof typeof noticeScreens

/** Opens the screen where each action is done. */
export const noticeScreens = {
  orderTransport: ({ noticeId, noticeType }: Notice) =>
    navigate('/transport/form', { noticeTicketId: noticeId, noticeTicketType: noticeType }),
  inspectEntry: ({ noticeId }: Notice) => navigate('/inspection/detail/enter', { noticeId }),
  inspectExit: ({ noticeId }: Notice) => navigate('/inspection/detail/exit', { noticeId }),
  warehouseIn: ({ noticeId }: Notice) => navigate('/order/enter-warehouse-list', { noticeId }),
  warehouseOut: (notice: Notice) => navigate('/order/stock-list', notice),
  dispatchEntry: ({ noticeId }: Notice) => navigate('/distribution/form', { noticeId }),
  dispatchExit: ({ noticeId }: Notice) => navigate('/distribution/exit-form', { noticeId }),
  cancel: ({ noticeId, noticeType }: Notice) =>
    navigate('/enter/cancel', { noticeTicketId: noticeId, noticeType }),
  launchConfirmation: (notice: Notice) => navigate('/enter/launch-confirm', notice),
  sign: (notice: Notice) => navigate('/enter/sign', notice),
}

const button = (
  title: string,
  authCode: string,
  action: NoticeAction,
  type: ButtonRow<NoticeAction>['type'] = 'tertiary',
) => ({ title, authCode, action, type })

const shared = {
  SUBMIT_TRANSPORT_FORM: button('提交物流承运单', 'ORDER_NOTICE_LOGISTICS_ADD', 'orderTransport'),
  DEVICE_ENTER_WAREHOUSE: button('设备入库', 'ORDER_NOTICE_DEVICE_ENTER_WAREHOUSE', 'warehouseIn'),
  VIEW_ENTER_WAREHOUSE_DEVICE: button(
    '查看入库设备',
    'ORDER_NOTICE_VIEW_ENTER_WAREHOUSE_DEVICE',
    'warehouseIn',
  ),
  DEVICE_EXIT_WAREHOUSE: button('设备出库', 'ORDER_NOTICE_STOCK', 'warehouseOut'),
  VIEW_WAIT_EXIT_WAREHOUSE_DEVICE: button('查看出库设备', 'ORDER_NOTICE_STOCK_VIEW', 'warehouseOut'),
  LAUNCH_EXIT_CONFIRM: button('发起退场确认', 'ORDER_NOTICE_EXIT_CONFIRM', 'launchConfirmation'),
}

export const entryButtons: ButtonTable<NoticeAction> = {
  ...shared,
  VERIFY_DEVICE: button('进场验机', 'ORDER_NOTICE_ENTER_VERIFY', 'inspectEntry'),
  // On an entry notice this button, too, opens the entry's inspection, although it is named after the exit.
  EXIT_VERIFY_DEVICE: button('退场验机', 'ORDER_NOTICE_EXIT_VERIFY', 'inspectEntry'),
  ENTER_DISPATCH: button('进场调度', 'ORDER_NOTICE_ENTER_DISPATCH', 'dispatchEntry'),
  EXIT_DISPATCH: button('离场调度', 'ORDER_NOTICE_EXIT_DISPATCH', 'dispatchExit'),
  CANCEL: button('取消进场', 'ORDER_NOTICE_ENTER_CANCEL', 'cancel'),
  LAUNCH_ENTER_CONFIRM: button('发起进场确认', 'ORDER_NOTICE_ENTER_CONFIRM', 'launchConfirmation'),
  SEND_CONFIRM: button('发送确认', 'ORDER_SEND_CONFIRM', 'sign', 'secondary'),
}

export const exitButtons: ButtonTable<NoticeAction> = {
  ...shared,
  VERIFY_DEVICE: button('退场验机', 'ORDER_NOTICE_EXIT_VERIFY', 'inspectExit'),
  DISPATCH: button('离场调度', 'ORDER_NOTICE_EXIT_DISPATCH', 'dispatchExit'),
  CANCEL: button('取消退场', 'ORDER_NOTICE_EXIT_CANCEL', 'cancel'),
  CONFIRM: button('发送确认', 'ORDER_SEND_CONFIRM', 'sign'),
}
