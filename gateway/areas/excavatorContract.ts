import { Apis } from '@/services/apis'
import type { BusinessRecord } from '@/services/apis/types'
import { agreedRecord } from '../business/sales/businessRecord'
import { entryDayOf } from '../business/orders/agreement'
import { allowForContract, contractOf } from '../business/orders/contracts'
import { demandOf, linesIn, termsIn } from '../business/sales/demands'
import { plannedEndOf } from '../business/orders/terms'
import { on, type Call } from '../endpoints'
import { RecordForm } from '../recordForm'
import { Refusal } from '../refusal'
import { orders } from '../records/orders'

/** What was approved with the intention. */
const agreed = [
  'salesBdId',
  'customerId',
  'projectId',
  'customerSignSubjectId',
  'storeSignSubjectId',
  'leasingModel',
  'taxRate',
  'logisticsMethods',
  'logisticFee',
]

const form = new RecordForm(
  orders,
  agreedRecord,
  (call: Call<keyof BusinessRecord>) => ({
    lines: linesIn(call).flatMap(demandOf),
    contractTerms: termsIn(call),
  }),
  3,
)

on(Apis.excavator.contract.preEditInfo, (call) => ({
  ...form.open(call, contractOf(call, 'contractId')),
  unEditableFields: agreed,
  requiredFields: ['beforeEnterPrepay'],
}))

on(Apis.excavator.contract.edit, (call) => {
  const order = contractOf(call, 'contractId')
  allowForContract(order, 'BUTTON_CONTRACT_EDIT', '该合同当前状态不可修改')
  if (!linesIn(call).flatMap(demandOf).length) throw new Refusal(400, '请先添加所需设备')
  const { lines, contractTerms } = form.edits(call, order)
  const [firstDay] = lines.map((line) => entryDayOf(order, line)).sort()
  const entryDate = `${firstDay} 08:00:00`
  const endDate = plannedEndOf({ ...order, lines, contractTerms, entryDate })
  orders.update(order, { lines, contractTerms, entryDate, endDate, isContractComplete: true })
  return null
})

on(Apis.excavator.order.preEnterCheck, (call) => {
  contractOf(call, 'contractId')
  return {
    hasEnter: false,
    window: {
      title: '合同已更新',
      content: '{发起签约}后，即可为该订单安排设备进场。',
      buttons: [{ text: '知道了', intercepted: false }],
    },
  }
})
