import { Apis } from '@/services/apis'
import type { BusinessSaveReply, ClueTransferStatus } from '@/services/apis/types'
import { allowsClueAction, type ClueAction } from '@/services/clueActions'
import { constants } from '@/services/constants'
import { isFoundIn } from '@/services/phoneNumber'
import { clueRecord, ownerOf } from '../business/sales/clueRecord'
import { defeatOf } from '../business/sales/defeatOf'
import { advisory, demandOf, linesIn } from '../business/sales/demands'
import { on, onCreate, type Call } from '../endpoints'
import { memberOf } from '../memberOf'
import { kilometres } from '../platform/kilometres'
import { RecordForm } from '../recordForm'
import { Refusal } from '../refusal'
import { accounts } from '../records/accounts'
import { askOnce, transferApproval, withdrawApprovals } from '../records/approvals'
import { clues, type Clue } from '../records/clues'
import { customers } from '../records/customers'
import { merchants } from '../records/merchants'
import { projects } from '../records/projects'
import { now } from '../time'

/** By what the list can be narrowed. */
const transferFilters: Record<string, { name: string; statuses: ClueTransferStatus[] }> = {
  UN_TRANSFER: { name: '未转派', statuses: ['UN_TRANSFER'] },
  UNDERWAY: { name: '转派中', statuses: ['SM_TRANSFER_UNDERWAY', 'BD_TRANSFER_UNDERWAY'] },
  TRANSFERRED: { name: '已转派', statuses: ['INITIATOR_TRANSFER_RECEIVING', 'INITIATOR_TRANSFERRED'] },
  WAIT_DISPATCH: { name: '待分配', statuses: ['RECEIVER_TRANSFER_RECEIVING'] },
  RECEIVED: { name: '其他门店转入', statuses: ['RECEIVER_TRANSFERRED'] },
}

on(Apis.clue.getTransferFilterStatusList, () =>
  Object.entries(transferFilters).map(([code, { name }]) => ({ code, name })),
)

on(Apis.clue.page, (call) => {
  const search = call.text('search')
  const status = call.text('status')
  const sales = call.texts('salesBdIds')
  const filter = memberOf(transferFilters, call.text('transferFilterStatus'))
  const found = call
    .list(clues)
    .filter((clue) => !sales.length || sales.includes(ownerOf(clue, call.account.merchantId)?.salesId ?? ''))
    .sort((one, other) => other.createTime.localeCompare(one.createTime))
    .map((clue) => clueRecord(clue, call.account))
    .filter((record) => record.status === status)
    .filter(({ transferDisplayStatus }) => !filter || filter.statuses.includes(transferDisplayStatus))
    .filter(({ customerName, customerPhone, projectName }) =>
      isFoundIn([customerName, customerPhone, projectName], search),
    )
  return call.page(found)
})

on(Apis.clue.statusCount, (call) => {
  const records = call.list(clues).map((clue) => clueRecord(clue, call.account))
  return Object.keys(constants.clue.status).map((status) => ({
    status,
    count: records.filter((record) => record.status === status).length,
  }))
})

/** The lead that is meant, if that may be done with it now. */
function clueFor(call: Call<'id'>, action: ClueAction, refusal: string): Clue {
  const clue = call.record(clues, 'id', '线索不存在或已删除')
  if (!allowsClueAction(clueRecord(clue, call.account), action)) throw new Refusal(400, refusal)
  return clue
}

/** What the form sends, as it is kept. */
const written = (call: Call<'customerId' | 'devices' | 'entryDate' | 'projectId'>) => ({
  owner: {
    customerId: call.record(customers, 'customerId', '请先选择客户').id,
    projectId: call.record(projects, 'projectId', '请先选择工程').id,
  },
  demands: linesIn(call).flatMap(demandOf),
  entryDate: call.need('entryDate').slice(0, 10),
})

const form = new RecordForm(clues, (clue, { account }) => clueRecord(clue, account), written, 2)

on(Apis.clue.get, (call) => form.open(call, call.record(clues)))

function add(call: Call<'devices' | 'source' | 'customerId' | 'entryDate' | 'projectId'>): BusinessSaveReply {
  const { owner, ...rest } = written(call)
  const { id } = clues.add({
    ...rest,
    ...owner,
    merchantId: call.merchant.id,
    salesId: call.account.id,
    createTime: now(),
    source: call.text('source'),
    stage: 'OPEN',
  })
  return { id, ...advisory(linesIn(call)) }
}

onCreate(Apis.clue.add, add)

onCreate(Apis.clue.copy, (call) => {
  clueFor(call, 'copy', '该线索当前状态不可复制')
  return add(call)
})

on(Apis.clue.edit, (call) => {
  const clue = clueFor(call, 'edit', '该线索当前状态不可修改')
  const { owner, ...rest } = form.edits(call, clue)
  clues.update(clue, rest)
  Object.assign(ownerOf(clue, call.account.merchantId) ?? clue, owner)
  return { id: clue.id, ...advisory(linesIn(call)) }
})

on(Apis.clue.defeat, (call) => {
  const clue = clueFor(call, 'defeat', '该线索当前状态不能标记为战败')
  const defeated = defeatOf(call)
  withdrawApprovals(clue)
  const { transfer } = clue
  clues.update(clue, { stage: 'DEFEAT', defeated, transfer: transfer?.isApproved ? transfer : undefined })
  return null
})

/** Farther away no store brings its machines. */
const reach = 100

on(Apis.clue.getTransferStoreList, (call) => {
  const { place } = projects.get(call.record(clues).projectId)
  return call
    .list(merchants)
    .filter(({ id, storeId, settleInStatus, enableStatus }) => {
      const isOpen = storeId && settleInStatus === 4 && enableStatus === 0
      return isOpen && id !== call.merchant.id
    })
    .map(({ id, storeId, storeName, place: own }) => ({
      storeId,
      merchantId: id,
      storeName,
      distance: Number(kilometres(place, own).toFixed(1)),
    }))
    .filter(({ distance }) => distance <= reach)
    .sort((one, other) => one.distance - other.distance)
})

on(Apis.clue.transfer, (call) => {
  const clue = clueFor(call, 'transfer', '该线索当前状态不可转派')
  const receiver = call.record(merchants, 'receiveMerchantId', '接收门店不存在')
  if (receiver.id === call.merchant.id || receiver.storeId !== call.text('receiveStoreId'))
    throw new Refusal(400, '接收门店不存在')
  clues.update(clue, { transfer: { receiverId: receiver.id, isApproved: false } })
  askOnce(transferApproval(clue))
  return null
})

on(Apis.clue.dispatch, (call) => {
  const clue = clueFor(call, 'dispatch', '该线索已分配，请刷新后查看')
  const sales = call.record(accounts, 'salesBdId', '该客BD已离职，请重新选择')
  const { id: merchantId } = call.merchant
  const shared = { id: undefined, merchantId, salesId: sales.id, createTime: now() }
  const customer = customers.get(clue.customerId)
  const project = projects.get(clue.projectId)
  // From now on customer and site are this store's too.
  const known = call.list(customers).find(({ phone }) => phone === customer.phone)
  const { id: customerId } = known ?? customers.add({ ...customer, ...shared, enterpriseIds: [] })
  const site = call.list(projects).find(({ name }) => name === project.name)
  const { id: projectId } = site ?? projects.add({ ...project, ...shared, customerId })
  clue.transfer!.owner = { salesId: sales.id, customerId, projectId }
  return null
})
