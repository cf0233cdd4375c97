import { Apis } from '@/services/apis'
import type { ExcavatorOrder, OrderLinkRow } from '@/services/apis/types'
import { labelOf, ORDER_STATUS } from '@/services/constants'
import { demandLine } from '../business/sales/demandLine'
import { cancelOrder } from '../business/orders/cancelOrder'
import { contractRecord } from '../business/orders/contractRecord'
import { allowForContract, contractButtons, contractOf } from '../business/orders/contracts'
import { authorizersOf, lesseeOf, lessorOf } from '../business/orders/orderParties'
import { freeMoney } from '../business/money/freeMoney'
import { leasesOf } from '../business/notices/leases'
import { owedFor } from '../business/money/reckoning'
import { yuan } from '../business/money/rent'
import { signingProgress } from '../business/orders/signingProgress'
import { on, type Call } from '../endpoints'
import { picture } from '../platform/pictures'
import { accounts } from '../records/accounts'
import { customers } from '../records/customers'
import { machines, type MachineStatus } from '../records/machines'
import { models } from '../records/models'
import { isSigned, orders, type Order, type OrderStatus } from '../records/orders'
import { projects } from '../records/projects'

const prompts: Partial<Record<OrderStatus, string>> = {
  WAIT_START_SIGN: '请核对合同信息后发起签约',
  WAIT_SIGN: '已发送签约链接，等待客户签约',
  APPROVE_NO_PASS: '审批未通过，请核对合同后重新发起签约',
}

/**
 * Who rents out excavators collects by what is left of a customer's earlier payments, or by putting his transfer on the
 * order.
 */
function collectionPrompt({ id: orderId, merchantId, customerId }: Order, owed: number) {
  const content = `还需收取${yuan(owed)}元，`
  return freeMoney(merchantId, customerId).length
    ? {
        content: `${content}可使用承租方的存量资金`,
        button: { pageName: '/league-order/detail/funds-payment', params: { orderId } },
      }
    : {
        content: `${content}请关联客户转入的资金`,
        button: { pageName: '/project-billing/unlinked-amount-list' },
      }
}

/** What has to be done next. */
function promptOf(order: Order): ExcavatorOrder['statusPrompt'] {
  const { status, contractId } = order
  const owed = isSigned(order) ? owedFor(order) : 0
  if (owed) return collectionPrompt(order, owed)
  const canEdit = status === 'APPROVE_NO_PASS' || status === 'WAIT_START_SIGN'
  const params = JSON.stringify({ id: contractId })
  return { content: prompts[status], button: canEdit ? { pageName: '/business/check/form', params } : null }
}

/** What else there is to an order, each with where it leads. */
function linksOf(order: Order): OrderLinkRow[] {
  const { contractId, id, lines } = order
  const count = lines.reduce((sum, { num }) => sum + num, 0)
  const contract = {
    name: '合同信息',
    text: `合同编号 HT${contractId}`,
    pageName: '/league-order/detail/contract-page',
    params: JSON.stringify({ contractId }),
  }
  if (!isSigned(order)) return [contract]
  return [
    contract,
    {
      name: '进场信息',
      text: `租赁设备 {${count}} 台`,
      pageName: '/order/enter-exit-list',
      params: { orderIds: [id] },
    },
    {
      name: '退场信息',
      text: '查看退场进度',
      pageName: '/exit/excavator-list',
      params: { orderId: id },
    },
    {
      name: '工时签单',
      text: '查看每日工时',
      extinfo: { valid: true },
      pageName: '/webview',
      params: { uri: `/league/work-sheet?orderId=${id}` },
    },
  ]
}

const personOf = ({ customerId }: Order) => customers.get(customerId)

const situations: Partial<Record<MachineStatus, string>> = {
  readyDepart: '待进场',
  depart: '待进场',
  delivered: '待进场',
  inService: '服务中',
  waitExited: '待退场',
  exited: '已退场',
}

/** The order's machines by what they are doing, model by model. */
function situationsOf(call: Call, { id }: Order) {
  const own = call.list(machines).filter(({ orderId }) => orderId === id)
  return [...new Set(Object.values(situations))].flatMap((situationDesc) => {
    const names = own
      .filter(({ status }) => situations[status] === situationDesc)
      .map(({ modelId }) => models.get(modelId).machineType)
    const devices = [...new Set(names)].map((skuName) => ({
      skuName,
      num: names.filter((name) => name === skuName).length,
    }))
    return devices.length ? { situationDesc, devices } : []
  })
}

/** The list's filter knows fewer states than the orders. */
const stateOf = (order: Order) => {
  if (order.status === 'COMPLETED_SIGN') return leasesOf(order).length ? 'SERVING' : 'WAIT_ENTER'
  return { CANCEL: 'CANCELED', END: 'END' }[String(order.status)] ?? 'WAIT_SIGN'
}

on(Apis.excavator.order.list, (call) => {
  const search = call.text('unionSearch')
  const status = call.text('status')
  const customerId = call.text('custId')
  const isFound = (order: Order) =>
    [projects.get(order.projectId).name, lesseeOf(order).name, personOf(order).name].some((text) =>
      text.includes(search),
    )
  const rows = call
    .list(orders)
    .filter(isFound)
    .filter((order) => !status || stateOf(order) === status)
    .filter((order) => !customerId || order.customerId === customerId)
    .sort((one, other) => other.createTime.localeCompare(one.createTime))
    .map((order) => ({
      id: order.id,
      projectName: projects.get(order.projectId).name,
      statusDesc: labelOf(ORDER_STATUS, order.status),
      tenantry: lesseeOf(order).name,
      lessor: lessorOf(order).name,
      deviceSituations: situationsOf(call, order),
    }))
  return call.page(rows)
})

on(Apis.excavator.order.detail, (call) => {
  const order = call.record(orders, 'orderId', '订单不存在')
  const { id, contractId, status, customerId, projectId } = order
  const customer = personOf(order)
  const { nature, name: lessee } = lesseeOf(order)
  const project = projects.get(projectId)
  return {
    id,
    contractId,
    status,
    statusDesc: labelOf(ORDER_STATUS, status),
    statusPrompt: promptOf(order),
    contractStatus: order.signed.contract ? 'HAVE_SIGN' : 'WAIT_SIGN',
    lesseeId: customerId,
    businessId: order.opportunityId,
    basic: {
      partyAName: lessorOf(order).name,
      partyAContacts: accounts.find(order.salesId)?.name,
      partyBName: lessee,
      partyBContacts: customer.name,
      authorizers: authorizersOf(order),
    },
    // Who has a company may still rent as a person.
    orderCustomerInfoVo: { customerType: nature === 'ENTERPRISE' ? '企业客户' : '个人客户', nature },
    construction: { projectName: project.name, projectAddr: project.place },
    detailButtons: linksOf(order),
    buttons: contractButtons(order),
  }
})

on(Apis.excavator.contract.listDevices, (call) =>
  contractOf(call, 'contractId').lines.map((line, index) => {
    const model = call.list(models).find(({ spuId }) => spuId === line.spuId)
    return {
      ...demandLine(line),
      id: `${call.need('contractId')}${index + 1}`,
      coverImageUrl: model && call.address(picture.machine(model.shape)),
    }
  }),
)

on(Apis.excavator.contract.detail, (call) => contractRecord(contractOf(call, 'contractId'), call))

on(Apis.excavator.contract.preSignCheck, (call) =>
  contractOf(call, 'contractId').isContractComplete
    ? { pass: true }
    : { pass: false, toastFlag: true, toastContent: '合同缺少付款方式和开票信息，请补充后再发起签约。' },
)

on(Apis.excavator.contract.approvalProcess, (call) => {
  const { appProgressDesc, progress, apId, processInstanceId } = signingProgress(
    contractOf(call, 'contractId'),
    '合同',
  )
  return { appProgressDesc, progress, apId, processInstanceId }
})

on(Apis.excavator.contract.cancel, (call) => {
  const order = contractOf(call, 'id')
  allowForContract(order, 'BUTTON_ORDER_CANCEL', '该订单当前状态不可取消')
  cancelOrder(order, { reasonId: call.need('defeatSubId'), remark: call.text('cancelReason') })
  return true
})
