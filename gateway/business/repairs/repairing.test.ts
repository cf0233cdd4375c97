import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { pages } from '../../pages'
import { accountOf } from '../../records/accounts'
import { repairs } from '../../records/repairs'
import { startSession } from '../../sessions'

const repairer = accountOf('13800000004')!
const token = JSON.stringify({ value: startSession(accountOf('13800000001')!) })

const ask = askAs(repairer)

/** The manager's word, given on the approval's page. */
const decide = async (processInstanceId: unknown, action: string, remark = '') => {
  const body = JSON.stringify({ params: { token, processInstanceId }, values: { remark }, action })
  const reply = await pages.request('/dev/league/league/approval-process/detail', { method: 'POST', body })
  expect(await reply.json()).toHaveProperty('steps')
}

test('a plan that was refused is told why, and two approvals later the repair is finished', async () => {
  const { id } = repairs
    .all()
    .find(({ status, delivererId }) => status === 'HANDLING' && delivererId === repairer.id)!
  const read = async () => (await ask(Apis.repair.detail, { id }))!
  const plan = { id, errDetails: [{ bomId: 7, repairPartName: '手柄', manHourFee: '2.1', errCost: '0.7' }] }

  await ask(Apis.repair.submitErrInfo, plan)
  await expect(ask(Apis.repair.submitErrInfo, plan)).rejects.toThrow('不可提交维修方案')
  await decide((await read()).solution?.solutionWorkflowId, '驳回', '照片不清楚')
  const refused = await read()
  expect(refused).toMatchObject({ status: 'REJECT', newestNode: { type: 'REJECT' }, solutionAmount: '2.8' })
  const processInstanceId = refused.solution?.solutionWorkflowId
  expect(await ask(Apis.repair.approvalDetail, { processInstanceId })).toMatchObject({
    nodeInstances: [{ operatorName: '周建国', approveInstances: [{ comment: '照片不清楚' }] }],
  })

  await ask(Apis.repair.submitErrInfo, plan)
  await decide((await read()).solution?.solutionWorkflowId, '同意')
  const { details } = await read()
  const result = { id, sceneType: 'YES', errDetails: [{ id: details?.[0]?.id }] }
  await expect(ask(Apis.repair.submitResult, result)).rejects.toThrow('请上传手柄维修后的照片')
  result.errDetails = [{ ...result.errDetails[0]!, ...{ afterFiles: [{ url: 'a.png' }] } }]
  await ask(Apis.repair.submitResult, result)
  await decide((await read()).solution?.workflowId, '同意')
  expect(await read()).toMatchObject({ status: 'FINISHED', newestNode: { type: 'FINISHED' } })
  const finished = await ask(Apis.repair.page, { status: 'FINISHED', size: 200 })
  const row = { delivererName: repairer.name, repairType: 'INNER_NOT_OUTER' }
  expect(finished?.records?.find((other) => other.id === id)).toMatchObject(row)
})
