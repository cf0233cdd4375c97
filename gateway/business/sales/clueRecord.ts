import type { ClueParty, ClueRecord, ClueStatus, ClueTransferStatus } from '@/services/apis/types'
import { accounts, type Account } from '../../records/accounts'
import type { Clue, ClueOwner } from '../../records/clues'
import { customers } from '../../records/customers'
import { defeatReason } from '../../records/defeatReasons'
import { merchants } from '../../records/merchants'
import { projects } from '../../records/projects'
import type { Key } from '../../store'
import { today } from '../../time'
import { demandLine } from './demandLine'

const statuses: Record<ClueStatus | 'CONVERTED', string> = {
  WAIT_CONVERT: '待转化',
  EXPIRED: '已过期',
  DEFEAT: '已战败',
  CONVERTED: '已转为商机',
}

const transferStatuses: Record<ClueTransferStatus, string> = {
  UN_TRANSFER: '未转派',
  SM_TRANSFER_UNDERWAY: '转派待审批',
  BD_TRANSFER_UNDERWAY: '转派中',
  INITIATOR_TRANSFER_RECEIVING: '已转派，待对方分配',
  RECEIVER_TRANSFER_RECEIVING: '待分配',
  INITIATOR_TRANSFERRED: '已转派',
  RECEIVER_TRANSFERRED: '其他门店转入',
}

/** A lead goes stale by itself when its machines should have come already. */
function statusOf({ stage, entryDate }: Clue) {
  if (stage !== 'OPEN') return stage
  return entryDate < today() ? 'EXPIRED' : 'WAIT_CONVERT'
}

type Viewer = Pick<Account, 'merchantId' | 'role'>

function transferStatusOf({ merchantId, transfer }: Clue, viewer: Viewer): ClueTransferStatus {
  if (!transfer) return 'UN_TRANSFER'
  // Until the manager has decided on the transfer, the sales staff see that they wait for him.
  if (!transfer.isApproved) return viewer.role === 'sales' ? 'BD_TRANSFER_UNDERWAY' : 'SM_TRANSFER_UNDERWAY'
  const side = merchantId === viewer.merchantId ? 'INITIATOR' : 'RECEIVER'
  return transfer.owner ? `${side}_TRANSFERRED` : `${side}_TRANSFER_RECEIVING`
}

/** Who looks after it in the viewer's store; nobody until the store that received it has said so. */
export const ownerOf = (clue: Clue, merchantId: Key | undefined): ClueOwner | undefined =>
  clue.merchantId === merchantId ? clue : clue.transfer?.owner

function party(merchantId: Key, salesId?: Key): ClueParty {
  const person = accounts.find(salesId)
  return {
    storeName: merchants.get(merchantId).storeName,
    salesBdName: person?.name,
    salesBdPhone: person?.phone,
  }
}

/** A lead as one of its two stores gets it. */
export function clueRecord(clue: Clue, viewer: Viewer) {
  const { id, merchantId, transfer, demands, entryDate, source, defeated } = clue
  const owner = ownerOf(clue, viewer.merchantId)
  const { customerId, projectId } = owner ?? clue
  const customer = customers.get(customerId)
  const project = projects.get(projectId)
  const status = statusOf(clue)
  const transferDisplayStatus = transferStatusOf(clue, viewer)
  return {
    id,
    status,
    statusDesc: statuses[status],
    transferDisplayStatus,
    transferDisplayStatusDesc: transferStatuses[transferDisplayStatus],
    customerId,
    customerName: customer.name,
    customerPhone: owner && customer.phone,
    projectId,
    projectName: project.name,
    projectAddress: project.place,
    devices: demands.map(demandLine),
    entryDate,
    source,
    salesBdName: accounts.find(owner?.salesId)?.name,
    defeatSubName: defeated && defeatReason(defeated.reasonId)?.name,
    defeatCauseDesc: defeated?.remark,
    ...(transfer && {
      transferInitiator: party(merchantId, clue.salesId),
      transferReceiver: {
        ...party(transfer.receiverId, transfer.owner?.salesId),
        signStatus: status === 'CONVERTED' ? '已转为商机' : transfer.owner ? '跟进中' : '待分配',
      },
    }),
  } satisfies ClueRecord
}
