import { Apis } from '@/services/apis'
import type { EditableContract, EnterpriseSuggestion } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { linesOf, wishesFor } from '../business/orders/agreement'
import { demandLine } from '../business/sales/demandLine'
import { cancelOrder } from '../business/orders/cancelOrder'
import { contractOf } from '../business/orders/contracts'
import { defeatOf } from '../business/sales/defeatOf'
import { allow } from '../business/orders/orderSteps'
import { on, type Call } from '../endpoints'
import { RecordForm } from '../recordForm'
import { Refusal } from '../refusal'
import { askOnce, entryApproval } from '../records/approvals'
import { enterprises } from '../records/customers'
import { defeatReasons } from '../records/defeatReasons'
import { cameToNothing } from '../records/funds'
import { orders, type Order } from '../records/orders'
import { today } from '../time'

/** Without the reasons that need an explanation: this form has no field for one. */
on(Apis.leagueOrder.getDefeatList, () =>
  defeatReasons.map(({ id, name, children }) => ({
    id,
    name,
    children: children.filter(({ forceCauseDesc }) => !forceCauseDesc),
  })),
)

on(Apis.leagueOrder.cancel, (call) => {
  const order = call.record(orders, 'customerOrderId', '订单不存在')
  allow(order, 'BUTTON_ORDER_CANCEL', '该订单当前状态不可取消')
  cancelOrder(order, defeatOf(call))
  return null
})

on(Apis.leagueOrder.enterpriseListByName, (call) => {
  const name = call.need('name')
  const found = call.list(enterprises).filter((enterprise) => enterprise.name.includes(name))
  return call.page(
    found.map(({ id, name, creditCode, legalPerson }): EnterpriseSuggestion => ({
      id,
      name,
      unifiedSocialCreditCode: creditCode,
      legalPerson,
    })),
  )
})

on(Apis.leagueOrder.enterApprove, (call) => {
  const order = call.record(orders, 'customerOrderId', '订单不存在')
  if (cameToNothing(order) || order.status === 'END') throw new Refusal(400, '该订单当前状态不可发起进场')
  const name = call.need('enterpriseName')
  const until = call.need('estimateSignBackDate')
  if (until < today()) throw new Refusal(400, '企业预估签回时间不能早于今天')
  const { id } = askOnce(entryApproval(order, `${name}（${until}前签回）`))
  return { approveTaskId: id, processInstanceId: id }
})

function editableContract(order: Order): EditableContract {
  const { contractId, addenda } = order
  return {
    contractId,
    invoiceLimitDay: addenda?.invoiceLimitDay ?? 15,
    specialContents: addenda?.specialContents ?? '',
    invoiceType: 1,
    devices: linesOf(order).map((line) => ({
      id: line.id,
      skuDisplayName: demandLine(line).spuName,
      num: line.num,
      otherAccessories: wishesFor(order, line).accessories,
    })),
  }
}

const contractForm = new RecordForm(
  orders,
  editableContract,
  (call: Call<'devices' | 'invoiceLimitDay' | 'specialContents'>) => {
    const devices = listOf(call.data.devices as EditableContract['devices'])
    return {
      invoiceLimitDay: call.text('invoiceLimitDay'),
      specialContents: call.text('specialContents'),
      accessories: Object.fromEntries(
        devices.map(({ id, otherAccessories }) => [id, otherAccessories ?? '']),
      ),
    }
  },
  2,
)

on(Apis.contract.preEditInfo, (call) => contractForm.open(call, contractOf(call, 'contractId')))

on(Apis.contract.edit, (call) => {
  const order = contractOf(call, 'contractId')
  if (order.status === 'CANCEL' || order.status === 'END') throw new Refusal(400, '该合同当前状态不可编辑')
  if (!/^\d+$/.test(call.need('invoiceLimitDay'))) throw new Refusal(400, '请填写非负整数')
  orders.update(order, { addenda: contractForm.edits(call, order) })
  return null
})
