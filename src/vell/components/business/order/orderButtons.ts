import type { ContractFile, LeaseOrder } from '@/services/apis/types'
import { ORDER_SOURCE_TYPE } from '@/services/constants'
import { listOf } from '@/services/listOf'
import type { ButtonRow, ButtonTable } from '../hooks/useServerButtons'

type SharedAction = 'cancel' | 'showFiles' | 'launchEntry' | 'launchExit' | 'showApproval'

/** What may be done with an excavator merchant's order. */
export type OrderAction = SharedAction | 'launchSigning' | 'editContract'

/** What may be done with a store's order. */
export type LeaseOrderAction =
  | SharedAction
  | 'edit'
  | 'showCustomer'
  | 'collect'
  | 'changeDevices'
  | 'releaseFunds'
  | 'cancelStage'
  | 'sign'
  | 'enterFunds'

const button = <Action extends string>(
  title: string,
  authCode: string | undefined,
  action: Action,
  type: ButtonRow<Action>['type'] = 'tertiary',
) => ({ title, authCode, action, type })

/** It acts on the order as it stands. */
const acting = <Action extends string>(title: string, authCode: string, action: Action) => ({
  ...button(title, authCode, action),
  waits: true,
})

const shared = {
  BUTTON_ORDER_CANCEL: button('取消订单', 'ORDER_CANCEL', 'cancel'),
  BUTTON_ORDER_LOOK_ATTACHMENT: button('查看签约文件', 'ORDER_LOOK_ATTACHMENT', 'showFiles'),
  BUTTON_ORDER_ENTER: button('发起进场', 'ORDER_ENTER', 'launchEntry'),
  BUTTON_ORDER_EXIT: button('发起退场', 'ORDER_EXIT', 'launchExit'),
  BUTTON_ORDER_APPROVE_PROGRESS: button('审批进度', 'ORDER_APPROVE_PROGRESS', 'showApproval'),
  BUTTON_ORDER_APPROVE_RESULT: button('审批结果', 'ORDER_APPROVE_RESULT', 'showApproval'),
} as const

export const orderButtons: ButtonTable<OrderAction> = {
  ...shared,
  BUTTON_LAUNCH_SIGN: { ...acting('发起签约', 'ORDER_LAUNCH_SIGN', 'launchSigning'), type: 'secondary' },
  BUTTON_CONTRACT_EDIT: button('编辑合同', 'ORDER_EDIT', 'editContract'),
}

export const leaseOrderButtons: ButtonTable<LeaseOrderAction> = {
  ...shared,
  BUTTON_ORDER_EDIT: acting('修改订单', 'ORDER_EDIT', 'edit'),
  BUTTON_CUSTOMER_DETAIL: button('上传授权书', undefined, 'showCustomer'),
  BUTTON_ORDER_COLLECTION_CODE: acting('生成收款码', 'ORDER_RECEIVE_MONEY', 'collect'),
  BUTTON_ORDER_CHANGE_DEVICE: button('发起换机', 'ORDER_CHANGE_DEVICE', 'changeDevices'),
  BUTTON_RELEASE_AMOUNT: acting('释放预付资金', 'ORDER_RELEASE_PREPAYMENT', 'releaseFunds'),
  BUTTON_ORDER_STAGE_SIGNING_CANCEL: acting('取消代签', 'ORDER_STAGE_SIGNING_CANCEL', 'cancelStage'),
  BUTTON_ORDER_UPLOAD_SIGN_FILE: acting('合同签约', 'ORDER_UPLOAD', 'sign'),
  BUTTON_ORDER_ENTER_FUNDS: acting('收款录入', 'PRIVATE_ACCOUNT_PAY', 'enterFunds'),
}

/** The order's codes as its footer takes them: the server's first one comes to stand at the right. */
export function footerCodes({ buttons, sourceType }: Pick<LeaseOrder, 'buttons' | 'sourceType'>) {
  const codes = listOf(buttons)
  // The platform itself looks after what its telephone sales have sold.
  return sourceType === ORDER_SOURCE_TYPE.TEL_SALE.value
    ? ['BUTTON_ORDER_LOOK_ATTACHMENT', 'BUTTON_ORDER_CHANGE_DEVICE'].filter((code) => codes.includes(code))
    : codes.reverse()
}

const extensionOf = (fileName?: string | null) => /\.([^.]+)$/.exec(fileName ?? '')?.[1]

/** Contract files under the names that people know them by. */
export const namedFiles = (files?: ContractFile[] | null) =>
  listOf(files).map((file) => {
    const { fileDesc, fileName } = file
    const extension = file.extension || extensionOf(fileName)
    return { ...file, fileName: fileDesc ? [fileDesc, extension].filter(Boolean).join('.') : fileName }
  })
