import type { RepairWorkOrder } from '@/services/apis/types'
import { AUTH } from '@/services/constants/authority'

type Rule = {
  title: string
  type: 'primary' | 'tertiary' | 'slide'
  authority: string
  applies: (order: RepairWorkOrder) => boolean
  /** Sends something about the order, or hands it on to a form. */
  waits?: true
}

const { repair } = AUTH

const isAt =
  (...statuses: string[]) =>
  ({ status }: RepairWorkOrder) =>
    statuses.includes(status ?? '')

const hasNode = (type: string) => (order: RepairWorkOrder) => order.newestNode?.type === type

/** For the repairer whom the order was given to. */
const ofOwner = (applies: Rule['applies']) => (order: RepairWorkOrder) =>
  order.owner === true && applies(order)

/** Nobody has begun: somebody else may still be sent. */
const isToBeginWith = (order: RepairWorkOrder) =>
  isAt('WAIT_HANDLE')(order) ||
  (isAt('PROVIDER_REPAIRING')(order) && order.repairMerchantInfo?.status === 'WAIT_DISPATCH')

const isToCharge = ({ owner, solution, repairType }: RepairWorkOrder) =>
  owner !== true && solution?.canDamageOrder === true && !solution.damageInfo?.id && repairType !== 'OUTER'

const isSentBack = hasNode('REJECT')

/** What can be done with an order, in the order in which it is offered. */
const rules = {
  contact: {
    title: '已联系客户',
    type: 'primary',
    authority: repair.contact.value,
    applies: isAt('WAIT_COMMUNICATION'),
    waits: true,
  },
  dispatch: {
    title: '派工',
    type: 'primary',
    authority: repair.dispatch.value,
    applies: isAt('WAIT_DISPATCH'),
    waits: true,
  },
  redispatch: {
    title: '更改派工',
    type: 'tertiary',
    authority: repair.dispatchChange.value,
    applies: isToBeginWith,
    waits: true,
  },
  clock: {
    title: '到达现场',
    type: 'slide',
    authority: repair.clock.value,
    applies: ofOwner(isAt('WAIT_HANDLE')),
    waits: true,
  },
  plan: {
    title: '填写维修方案',
    type: 'primary',
    authority: repair.submitErr.value,
    applies: ofOwner(isAt('HANDLING')),
    waits: true,
  },
  editPlan: {
    title: '修改维修方案',
    type: 'primary',
    authority: repair.submitErrEdit.value,
    applies: ofOwner(isAt('REJECT')),
    waits: true,
  },
  result: {
    title: '填写处理结果',
    type: 'primary',
    authority: repair.submitResult.value,
    applies: ofOwner((order) => isAt('REPAIRING')(order) && !isSentBack(order)),
  },
  editResult: {
    title: '重新填写处理结果',
    type: 'primary',
    authority: repair.submitResultEdit.value,
    applies: ofOwner((order) => isAt('REPAIRING')(order) && isSentBack(order)),
  },
  approvePlan: {
    title: '去审批',
    type: 'primary',
    authority: repair.toApprove.value,
    applies: hasNode('SUBMIT_ERR'),
  },
  approveResult: {
    title: '确认维修完毕',
    type: 'primary',
    authority: repair.confirmComplete.value,
    applies: hasNode('SUBMIT_RESULT'),
  },
  charge: {
    title: '创建定损单',
    type: 'tertiary',
    authority: repair.createDamage.value,
    applies: isToCharge,
    waits: true,
  },
  progress: {
    title: '工单进度',
    type: 'tertiary',
    authority: repair.progress.value,
    applies: isAt('WAIT_HANDLE', 'PROVIDER_REPAIRING', 'AUDITING', 'CONFIRMING', 'FINISHED'),
  },
} satisfies Record<string, Rule>

export type RepairAction = keyof typeof rules

export const authorityFor = (action: RepairAction) => rules[action].authority

/** What the user may do with the order as it stands. */
export const actionsFor = (order: RepairWorkOrder, may: (authority: string) => unknown) =>
  (Object.entries(rules) as [RepairAction, Rule][]).flatMap(
    ([name, { title, type, authority, applies, waits }]) =>
      applies(order) && may(authority) ? [{ name, title, type, waits }] : [],
  )
