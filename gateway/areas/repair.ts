import { Apis } from '@/services/apis'
import type { FileRecord, RepairPartLine } from '@/services/apis/types'
import { SOLUTION_TYPE } from '@/services/constants'
import { isRecord } from '@/services/isRecord'
import { moveRepair, ownRepairIn, repairIn } from '../business/repairs/repairing'
import { openRepairOf } from '../business/repairs/openWork'
import { repairRecord, repairRow, stepRecord } from '../business/repairs/repairRecord'
import { on, type Call } from '../endpoints'
import { memberOf } from '../memberOf'
import { Refusal } from '../refusal'
import { accounts, staffOf } from '../records/accounts'
import { approvals, approverFor, askOnce, repairApproval } from '../records/approvals'
import { machines } from '../records/machines'
import { merchants } from '../records/merchants'
import { models } from '../records/models'
import { repairs, type Repair, type RepairStatus } from '../records/repairs'
import { now } from '../time'

/** What the list's tabs hold, by the status that each asks for. */
const tabs: Record<string, RepairStatus[]> = {
  WAIT_DISPATCH: ['WAIT_COMMUNICATION', 'WAIT_DISPATCH', 'WAIT_HANDLE'],
  HANDLING: ['PROVIDER_REPAIRING', 'HANDLING', 'AUDITING', 'REJECT', 'REPAIRING', 'CONFIRMING'],
  FINISHED: ['FINISHED'],
}

const inTab = (call: Call, tab: string) =>
  call.list(repairs).filter(({ status }) => memberOf(tabs, tab)?.includes(status))

function textsOf({ machineId }: Repair) {
  const { selfNo, factoryNo, qrcodeNo, modelId } = machines.get(machineId)
  const { categoryName, name } = models.get(modelId)
  return [selfNo, factoryNo, qrcodeNo, categoryName, name]
}

on(Apis.repair.page, (call) => {
  const key = call.text('searchKey').toUpperCase()
  const rows = inTab(call, call.text('status'))
    .filter((repair) => textsOf(repair).some((text) => text.toUpperCase().includes(key)))
    .sort((one, other) =>
      (other.steps.at(-1)?.createTime ?? '').localeCompare(one.steps.at(-1)?.createTime ?? ''),
    )
  return call.page(rows.map((repair) => repairRow(call, repair)))
})

on(Apis.repair.count, (call) => ({
  waitingCount: inTab(call, 'WAIT_DISPATCH').length,
  handlingCount: inTab(call, 'HANDLING').length,
}))

on(Apis.repair.detail, (call) => repairRecord(call, call.record(repairs, 'id', '维修工单不存在')))
on(Apis.repair.progressList, (call) => call.record(repairs).steps.map(stepRecord))

/** Merchants who repair for others. */
const providers = (call: Call) =>
  call
    .list(merchants)
    .filter(
      ({ id, storeId, bizTypeCode, settleInStatus, enableStatus }) =>
        id !== call.merchant.id && storeId && bizTypeCode === 3 && settleInStatus === 4 && !enableStatus,
    )

on(Apis.repair.getDispatchUserAndMerchantList, (call) => {
  call.record(repairs)
  return {
    userInfos: staffOf(call.merchant.id)
      .filter(({ role }) => role === 'repairer')
      .map(({ id, name }) => ({ id, name, currentUser: id === call.account.id })),
    storeMerchantInfos: providers(call).map(({ id, name, storeId }) => ({ id, name, storeId })),
  }
})

/** A repair that nobody has begun with can still go to somebody else. */
function repairToAssign(call: Call<'id'>) {
  const repair = repairIn(call, ['WAIT_DISPATCH', 'WAIT_HANDLE', 'PROVIDER_REPAIRING'], '派工')
  if (repair.provider && repair.provider.status !== 'WAIT_DISPATCH') {
    throw new Refusal(400, '维修商已派出师傅，不可更改派工')
  }
  return repair
}
const stepFor = ({ status }: Repair, name: string) =>
  ({
    type: status === 'WAIT_DISPATCH' ? 'ASSIGNED' : 'UPDATE_ASSIGN',
    remark: `已派工给${name}`,
  }) as const

on(Apis.repair.assign, (call) => {
  const repair = repairToAssign(call)
  const deliverer = call.record(accounts, 'delivererId', '维修师傅不存在')
  if (deliverer.role !== 'repairer') throw new Refusal(400, '请选择维修师傅')
  const change = { delivererId: deliverer.id, provider: undefined }
  moveRepair(repair, 'WAIT_HANDLE', stepFor(repair, deliverer.name), change)
  return true
})

on(Apis.repair.assignOuter, (call) => {
  const repair = repairToAssign(call)
  const provider = providers(call).find(({ id }) => id === call.text('delivererId'))
  if (!provider) throw new Refusal(404, '维修商不存在')
  moveRepair(repair, 'PROVIDER_REPAIRING', stepFor(repair, provider.name), {
    type: 'INNER_HAS_OUTER',
    delivererId: undefined,
    provider: { merchantId: provider.id, status: 'WAIT_DISPATCH' },
  })
  return true
})

on(Apis.repair.contactCustomer, (call) => {
  const repair = repairIn(call, ['WAIT_COMMUNICATION'], '联系客户')
  const isSolved = call.data.hasSolved === true
  moveRepair(
    repair,
    'WAIT_DISPATCH',
    { type: 'CONTACT', remark: isSolved ? '已电话沟通，问题已远程解决' : '已电话沟通，需要到现场检修' },
    isSolved ? {} : { call: { summary: call.need('phoneSummary'), creatorId: call.account.id, time: now() } },
  )
  return true
})

on(Apis.repair.completeAhead, (call) => {
  const type = call.need('solutionType')
  if (type !== 'PHONE_COMPLETION' && type !== 'ERR_FREE') throw new Refusal(400, '请选择处理方式')
  const repair =
    type === 'PHONE_COMPLETION'
      ? repairIn(call, ['WAIT_DISPATCH', 'WAIT_HANDLE', 'PROVIDER_REPAIRING'], '电话完工')
      : ownRepairIn(call, ['HANDLING'], '提前完工')
  const remark = call.need('resultRemark')
  const isRepeated = call.text('deviceInstanceId') && call.record(machines, 'deviceInstanceId', '设备不存在')
  const issueType = isRepeated ? 'REPEATED_REPAIR' : call.text('issueType')
  moveRepair(
    repair,
    'FINISHED',
    { type: 'FINISHED', remark: SOLUTION_TYPE[type].label },
    { solution: { type, issueType, remark, creatorId: call.account.id, time: now() } },
  )
  return true
})

on(Apis.repair.siteClock, (call) => {
  const repair = ownRepairIn(call, ['WAIT_HANDLE'], '打卡')
  const { lat, lng } = isRecord(call.data.addressClock) ? call.data.addressClock : {}
  if (!Number(lat) || !Number(lng)) throw new Refusal(400, '没有定位信息，无法打卡')
  moveRepair(repair, 'HANDLING', { type: 'CLOCK', remark: '维修师傅已到达现场' })
  return true
})

on(Apis.repair.changeDevice, (call) => {
  const repair = ownRepairIn(call, ['HANDLING'], '更换设备')
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  if (machine.orderId !== repair.orderId)
    return { changeSuccess: false, msg: '不是订单关联设备，请核对后重试' }
  if (machine.id === repair.machineId) return { changeSuccess: false, msg: '这台设备就是当前报修的设备' }
  if (openRepairOf(machine)) return { changeSuccess: false, duplicate: true }
  repairs.update(repair, { machineId: machine.id })
  return { changeSuccess: true }
})

on(Apis.repair.submitErrInfo, (call) => {
  const repair = ownRepairIn(call, ['HANDLING', 'REJECT'], '提交维修方案')
  const lines: RepairPartLine[] = Array.isArray(call.data.errDetails)
    ? call.data.errDetails.filter(isRecord)
    : []
  if (!lines.length) throw new Refusal(400, '请至少添加一项维修项')
  const items = lines.map((line, index) => ({ ...line, id: `${repair.id}${repair.steps.length}${index}` }))
  const solution = { type: 'REPAIR', remark: '', creatorId: call.account.id, time: now() } as const
  moveRepair(repair, 'AUDITING', { type: 'SUBMIT_ERR', remark: '维修方案已提交' }, { items, solution })
  askOnce(repairApproval(repair))
  return true
})

type Result = { id?: unknown; afterFiles?: FileRecord[]; compareFiles?: FileRecord[] }

on(Apis.repair.submitResult, (call) => {
  const repair = ownRepairIn(call, ['REPAIRING'], '提交处理结果')
  const results: Result[] = Array.isArray(call.data.errDetails) ? call.data.errDetails.filter(isRecord) : []
  const isOnSite = call.need('sceneType') === 'YES'
  const items = repair.items.map((item) => {
    const { afterFiles, compareFiles } = results.find(({ id }) => String(id) === item.id) ?? {}
    if (isOnSite && !afterFiles?.length) throw new Refusal(400, `请上传${item.repairPartName}维修后的照片`)
    return { ...item, afterFiles, compareFiles }
  })
  const solution = {
    type: 'REPAIR',
    remark: call.text('resultRemark'),
    sceneType: isOnSite ? 'YES' : 'NO',
    planType: call.text('planType'),
    creatorId: call.account.id,
    time: now(),
  } as const
  moveRepair(repair, 'CONFIRMING', { type: 'SUBMIT_RESULT', remark: '处理结果已提交' }, { items, solution })
  askOnce(repairApproval(repair))
  return true
})

on(Apis.repair.approvalDetail, (call) => {
  const approval = call.record(approvals, 'processInstanceId', '审批不存在')
  const { decision } = approval
  return {
    nodeInstances: [
      {
        nodeType: 'USER_TASK',
        status: decision ? 'DONE' : 'BEING',
        operatorName: decision?.operatorName ?? approverFor(approval)?.name,
        approveInstances: decision
          ? [{ status: decision.isApproved ? 'PERMIT' : 'REJECT', comment: decision.comment }]
          : [],
      },
    ],
  }
})
