import type { ContractFile } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ButtonRow, ButtonTable } from '../screen/useServerButtons'

export type OrderAction =
  'cancel' | 'launchSigning' | 'showFiles' | 'launchEntry' | 'launchExit' | 'editContract' | 'showApproval'

const button = (
  title: string,
  authCode: string,
  action: OrderAction,
  type: ButtonRow<OrderAction>['type'] = 'tertiary',
) => ({ title, authCode, action, type })

export const orderButtons: ButtonTable<OrderAction> = {
  BUTTON_ORDER_CANCEL: button('取消订单', 'ORDER_CANCEL', 'cancel'),
  BUTTON_LAUNCH_SIGN: button('发起签约', 'ORDER_LAUNCH_SIGN', 'launchSigning', 'secondary'),
  BUTTON_ORDER_LOOK_ATTACHMENT: button('查看签约文件', 'ORDER_LOOK_ATTACHMENT', 'showFiles'),
  BUTTON_ORDER_ENTER: button('发起进场', 'ORDER_ENTER', 'launchEntry'),
  BUTTON_ORDER_EXIT: button('发起退场', 'ORDER_EXIT', 'launchExit'),
  BUTTON_CONTRACT_EDIT: button('编辑合同', 'ORDER_EDIT', 'editContract'),
  BUTTON_ORDER_APPROVE_PROGRESS: button('审批进度', 'ORDER_APPROVE_PROGRESS', 'showApproval'),
  BUTTON_ORDER_APPROVE_RESULT: button('审批结果', 'ORDER_APPROVE_RESULT', 'showApproval'),
}

const extensionOf = (fileName?: string | null) => /\.([^.]+)$/.exec(fileName ?? '')?.[1]

/** Contract files under the names that people know them by. */
export const namedFiles = (files?: ContractFile[] | null) =>
  listOf(files).map((file) => {
    const { fileDesc, fileName } = file
    const extension = file.extension || extensionOf(fileName)
    return { ...file, fileName: fileDesc ? [fileDesc, extension].filter(Boolean).join('.') : fileName }
  })
