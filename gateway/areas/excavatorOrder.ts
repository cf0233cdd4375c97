import { Apis } from '@/services/apis'
import { labelOf, ORDER_STATUS } from '@/services/constants'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { accounts } from '../seed/accounts'
import { authorizers } from '../seed/authorizers'
import { customers } from '../seed/customers'
import { merchants } from '../seed/merchants'
import { orders, type Order, type OrderStatus } from '../seed/orders'
import { projects } from '../seed/projects'

/** What may be done with an order; the first one is the next step. */
const buttons: Partial<Record<OrderStatus, string[]>> = {
  WAIT_START_SIGN: ['BUTTON_LAUNCH_SIGN', 'BUTTON_CONTRACT_EDIT', 'BUTTON_ORDER_CANCEL'],
  WAIT_SIGN: ['BUTTON_ORDER_LOOK_ATTACHMENT', 'BUTTON_ORDER_CANCEL'],
  APPROVE_IN: ['BUTTON_ORDER_APPROVE_PROGRESS'],
  APPROVE_NO_PASS: ['BUTTON_CONTRACT_EDIT', 'BUTTON_ORDER_APPROVE_RESULT', 'BUTTON_ORDER_CANCEL'],
  COMPLETED_SIGN: ['BUTTON_ORDER_ENTER', 'BUTTON_ORDER_EXIT', 'BUTTON_ORDER_LOOK_ATTACHMENT'],
  END: ['BUTTON_ORDER_LOOK_ATTACHMENT'],
}

const prompts: Partial<Record<OrderStatus, string>> = {
  WAIT_START_SIGN: '请核对合同信息后发起签约',
  WAIT_SIGN: '已发送签约链接，等待客户签约',
  APPROVE_NO_PASS: '审批未通过，请修改合同后重新提交',
}

const contractOf = (call: Call, name = 'contractId') => {
  const id = call.need(name)
  const order = call.list(orders).find(({ contractId }) => contractId === id)
  if (!order) throw new Refusal(404, '合同不存在')
  return order
}

const personOf = ({ customerId }: Order) => customers.get(customerId)

on(Apis.excavator.order.list, (call) => {
  const keyword = call.text('keyword')
  const rows = call.list(orders).map((order) => ({
    id: order.id,
    projectName: projects.get(order.projectId).name,
    statusDesc: labelOf(ORDER_STATUS, order.status),
    tenantry: personOf(order).name,
    lessor: merchants.get(order.merchantId).name,
  }))
  return call.page(
    rows.filter(({ projectName, tenantry }) => projectName.includes(keyword) || tenantry.includes(keyword)),
  )
})

on(Apis.excavator.order.detail, (call) => {
  const order = call.record(orders, 'orderId', '订单不存在')
  const { id, contractId, status, customerId, projectId } = order
  const customer = personOf(order)
  const project = projects.get(projectId)
  return {
    id,
    contractId,
    status,
    statusDesc: labelOf(ORDER_STATUS, status),
    statusPrompt: { content: prompts[status] },
    lesseeId: customerId,
    basic: {
      partyAName: merchants.get(order.merchantId).name,
      partyAContacts: accounts.find(order.salesId)?.name,
      partyBName: customer.name,
      partyBContacts: customer.name,
      authorizers: order.authorizerIds.map((person) => authorizers.get(person)),
    },
    orderCustomerInfoVo: {
      customerType: customer.enterpriseIds.length ? '企业客户' : '个人客户',
      nature: customer.enterpriseIds.length ? 'ENTERPRISE' : 'PERSONAL',
    },
    construction: { projectName: project.name, projectAddr: project.place },
    buttons: buttons[status] ?? [],
  }
})

on(Apis.excavator.contract.detail, (call) => {
  const { contractId, status } = contractOf(call)
  const isSigned = status === 'COMPLETED_SIGN' || status === 'END'
  const files = isSigned ? ['租赁合同', '安全协议'] : []
  return {
    contractId,
    status,
    statusDesc: labelOf(ORDER_STATUS, status),
    attachments: files.map((fileDesc) => ({
      fileDesc,
      fileName: `${contractId}.pdf`,
      url: call.address(`/papers/${fileDesc}.pdf`),
    })),
  }
})

on(Apis.excavator.contract.preSignCheck, (call) =>
  contractOf(call).isContractComplete
    ? { pass: true }
    : { pass: false, toastContent: '合同缺少付款方式和开票信息，请补充后再发起签约。' },
)

on(Apis.excavator.contract.approvalProcess, (call) => {
  const { contractId, status } = contractOf(call)
  const isOpen = status === 'APPROVE_IN'
  return {
    appProgressDesc: isOpen ? '合同审批中' : '合同审批不通过',
    progress: isOpen ? '区域经理审批' : '法务审批',
    apId: contractId,
    processInstanceId: `PI${contractId}`,
  }
})

on(Apis.excavator.contract.cancel, (call) => {
  const order = contractOf(call, 'id')
  if (!buttons[order.status]?.includes('BUTTON_ORDER_CANCEL'))
    throw new Refusal(400, '该订单当前状态不可取消')
  order.cancelled = { reasonId: call.need('defeatSubId'), remark: call.text('cancelReason') }
  order.status = 'CANCEL'
  return true
})
