import type { RepairWorkOrder } from '@/services/apis/types'
import { approvalLines, approvalOf } from './approval'
import { shownCards } from './orderState'
import { placeActions } from './placeActions'
import { actionsFor } from './repairActions'

/** What the footer and the header offer. */
function offered(order: RepairWorkOrder, mayNot: string[] = []) {
  const { main, aside, bar } = placeActions(actionsFor(order, (code) => !mayNot.includes(code)))
  const titles = (main ? [main] : bar).map(({ title }) => title).join(' ')
  return aside ? `${titles}, ${aside.title} above` : titles
}

const at = (status: string, type = '', rest: RepairWorkOrder = {}): RepairWorkOrder => ({
  status,
  newestNode: { type },
  ...rest,
})
const own = { owner: true }
const outside = (status: string) => ({ repairMerchantInfo: { id: 1003, status } })
const chargeable = { solution: { canDamageOrder: true } }
const charged = { solution: { canDamageOrder: true, damageInfo: { id: 7 } } }

test.each<[string, RepairWorkOrder, string]>([
  ['a new report', at('WAIT_COMMUNICATION'), '已联系客户'],
  ['nobody sent yet', at('WAIT_DISPATCH', 'CONTACT'), '派工'],
  ['its repairer on the way', at('WAIT_HANDLE', 'ASSIGNED', own), '到达现场, 更改派工 above'],
  ['somebody else on the way', at('WAIT_HANDLE', 'ASSIGNED'), '更改派工 工单进度'],
  [
    'a merchant who has sent nobody',
    at('PROVIDER_REPAIRING', '', outside('WAIT_DISPATCH')),
    '更改派工 工单进度',
  ],
  ['a merchant who repairs', at('PROVIDER_REPAIRING', '', outside('HANDLING')), '工单进度'],
  ['its repairer on the site', at('HANDLING', 'CLOCK', own), '填写维修方案'],
  ['a colleague on the site', at('HANDLING', 'CLOCK'), ''],
  ['a plan to decide on', at('AUDITING', 'SUBMIT_ERR'), '去审批, 工单进度 above'],
  ['a plan sent back', at('REJECT', 'REJECT', own), '修改维修方案'],
  ['repairing', at('REPAIRING', 'REPAIRING', own), '填写处理结果'],
  ['a result sent back', at('REPAIRING', 'REJECT', own), '重新填写处理结果'],
  ['a result to decide on', at('CONFIRMING', 'SUBMIT_RESULT', chargeable), '确认维修完毕, 创建定损单 above'],
  ['damage to charge for', at('FINISHED', 'FINISHED', chargeable), '创建定损单 工单进度'],
  ['damage charged for', at('FINISHED', 'FINISHED', charged), '工单进度'],
  ['a repair for others', at('FINISHED', '', { ...chargeable, repairType: 'OUTER' }), '工单进度'],
  ['a cancelled order', at('CANCEL'), ''],
  ['nothing known', {}, ''],
])('%s offers its own actions', (_, order, actions) => {
  expect(offered(order)).toBe(actions)
})

test('who lacks an authority is offered the next action', () => {
  const order = at('WAIT_HANDLE', 'ASSIGNED', own)
  expect(offered(order, ['REPAIR_CLOCK'])).toBe('更改派工 工单进度')
})

test.each<[string, RepairWorkOrder, string]>([
  ['nothing known', {}, 'handling phoneSummary'],
  ['a new report', at('WAIT_COMMUNICATION'), ''],
  ['a repairer on the site', at('HANDLING', 'CLOCK'), 'handling phoneSummary'],
  [
    'a plan',
    at('AUDITING', 'SUBMIT_ERR', { repairType: 'INNER_NOT_OUTER' }),
    'handling plan phoneSummary customer',
  ],
  [
    'solved by phone',
    at('FINISHED', 'FINISHED', { solution: { solutionType: 'PHONE_COMPLETION' } }),
    'faultless',
  ],
  [
    'nothing broken',
    at('FINISHED', 'FINISHED', { solution: { solutionType: 'ERR_FREE' } }),
    'faultless phoneSummary',
  ],
  [
    'a repair for others',
    at('FINISHED', 'FINISHED', { ...chargeable, repairType: 'OUTER' }),
    'handling plan phoneSummary',
  ],
])('%s has its own cards', (_, order, cards) => {
  const shown = Object.entries(shownCards(order)).flatMap(([card, isShown]) => (isShown ? card : []))
  expect(shown.join(' ')).toBe(cards)
})

test('only an order that waits for a word, or was refused one, has an approval to tell of', () => {
  const solution = { solutionWorkflowId: '12', workflowId: '9007199254740993' }
  expect(approvalOf({ status: 'AUDITING', solution })).toBe('9007199254740993')
  expect(approvalOf({ status: 'REJECT', solution: { solutionWorkflowId: 12 } })).toBe('12')
  expect(approvalOf({ status: 'REPAIRING', solution })).toBeUndefined()
  for (const solutionWorkflowId of ['0', 'a1', '-3', null])
    expect(approvalOf({ status: 'AUDITING', solution: { solutionWorkflowId } })).toBeUndefined()
})

test('an approval tells who decides, or who has refused and why', () => {
  const task = { nodeType: 'USER_TASK', operatorName: '周建国' }
  const refused = { ...task, status: 'DONE', approveInstances: [{ status: 'AGREE' }, { status: 'REJECT' }] }
  const nodes = [
    null,
    { nodeType: 'START' },
    { ...task, status: 'DONE' },
    refused,
    { ...task, status: 'BEING' },
  ]
  expect(approvalLines('AUDITING', nodes)).toEqual(['等待 周建国 审核'])
  expect(approvalLines('REJECT', nodes)).toEqual(['驳回理由：-', '审核人：周建国'])
  expect(approvalLines('REPAIRING', nodes)).toEqual([])
  expect(approvalLines('AUDITING', null)).toEqual([])
})
