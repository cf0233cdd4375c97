import type { CustomerRecord, LabelledTexts } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { money } from '@/services/money'
import { isClueMining, isCustomer, isReconciliationCollection, NO_CUSTOMER_SEEN } from '../purposes'
import { noAnswers, noDetails } from './answers'
import type { Answers } from './answers'

/** The server's codes for what came of the talk about money. */
const REPAID = '1'
export const NO_PROGRESS = '2'
export const CONFIRMED = '3'
/** The server's codes for how much the customer has promised to pay. */
const ALL_PROMISED = '1'
const PART_PROMISED = '2'

export const owedIn = ({ relProjects }: Pick<Answers, 'relProjects'>) => relProjects?.amount2Pay ?? null

/** What stays open after the money that was repaid; nothing while one of the two is unknown. */
export function remainderOf(answers: Answers) {
  const [owed, repaid] = [owedIn(answers), answers.thisRepaymentAmount]
  if (owed === null || !repaid || Number.isNaN(Number(repaid))) return null
  return money.print(money.subtract(owed, repaid))
}

type Effect = (answers: Answers, before: Answers) => Partial<Answers>

const noFollowUp = {
  confirmRepaymentAmount: null,
  estimatedSignBackDate: null,
  hasRepaymentCommitmentDate: null,
  repaymentCommitmentDate: null,
  remark: null,
}

/** The other answers that change when one does. */
export const effects: { [Name in keyof Answers]?: Effect } = {
  visitObjectType: (answers, before) =>
    isCustomer(answers) === isCustomer(before)
      ? {}
      : { ...noAnswers, visitObjectType: answers.visitObjectType },
  visitObjectId(answers, before) {
    const { visitObjectType, visitObjectId, confirmRepaymentAmount, foundCustomers } = answers
    if (before.visitObjectId !== null) {
      return { ...noAnswers, visitObjectType, visitObjectId, confirmRepaymentAmount }
    }
    if (!foundCustomers || !isCustomer(answers)) return {}
    // Who is visited was not found by it.
    const { [String(visitObjectId)]: _visited, ...found } = foundCustomers
    return { foundCustomers: found }
  },
  purpose: () => noDetails,
  relProjects(answers, before) {
    const [owed, last] = [owedIn(answers), owedIn(before)]
    if (owed === last) return {}
    // An amount that the user has typed stays; one that the form has filled in changes with the debts.
    const next = (amount: string | null) => (amount && amount !== last ? amount : owed)
    return {
      thisRepaymentAmount: next(answers.thisRepaymentAmount),
      confirmRepaymentAmount: next(answers.confirmRepaymentAmount),
    }
  },
  thisRepaymentAmount: () => ({ hasRemainRepaymentDate: null, hasRepaymentCommitmentDate: null }),
  communicationResult: (answers) => ({
    ...noFollowUp,
    thisRepaymentAmount: answers.communicationResult === REPAID ? owedIn(answers) : null,
    confirmRepaymentAmount: answers.communicationResult === CONFIRMED ? owedIn(answers) : null,
    hasRemainRepaymentDate: null,
    remainRepaymentDate: null,
    collectionObject: null,
    repaymentCommitment: null,
  }),
  workingStatus: () => ({
    projectBulletinBoard: null,
    propagandaPoster: null,
    competitorSituation: null,
    keyFollowUpProject: null,
    sceneDesc: null,
  }),
  repaymentCommitment: () => noFollowUp,
  // The same person, whose phone was corrected, is still talked about.
  collectionObject: ({ collectionObject }, before) =>
    isSameId(collectionObject?.id, before.collectionObject?.id) ? {} : { remark: null },
}

/** Which questions are asked; the others are hidden and may stay empty. */
export function questionsOf(answers: Answers, isExperimental: boolean) {
  const isMoney = isReconciliationCollection(answers)
  const hasResult = (result: string) => isMoney && answers.communicationResult === result
  const isMining = isExperimental && isClueMining(answers)
  const isMiningCustomer = isMining && isCustomer(answers)
  const isMiningSite = isMining && !isCustomer(answers)
  const isNobodySeen = isMiningCustomer && answers.communicationPlace === NO_CUSTOMER_SEEN
  const isStarted = isMiningSite && answers.workingStatus === 'STARTED'
  const hasPromiseDate =
    hasResult(CONFIRMED) || (hasResult(NO_PROGRESS) && answers.repaymentCommitment === ALL_PROMISED)
  const hasRemainder = hasResult(REPAID) && Number(remainderOf(answers)) > 0
  return {
    content: !isMoney && !isMining,
    relProjects: isMoney && Boolean(answers.visitObjectId),

    communicationPlace: isMiningCustomer,
    carUseDemand: isMiningCustomer,
    communicationRecord: isMiningCustomer && !isNobodySeen,
    customerInitiateMeeting: isNobodySeen,
    notMeetingReason: isNobodySeen,

    workingStatus: isMiningSite,
    projectBulletinBoard: isStarted || (isMiningSite && answers.workingStatus === 'NOT_STARTED'),
    propagandaPoster: isStarted,
    competitorSituation: isStarted,
    keyFollowUpProject: isStarted,
    sceneDesc: isMiningSite && Boolean(answers.workingStatus),
    foundCustomers: isMining,

    communicationMode: isMoney,
    communicationResult: isMoney,
    thisRepaymentAmount: hasResult(REPAID),
    hasRemainRepaymentDate: hasRemainder,
    remainRepaymentDate: hasRemainder && answers.hasRemainRepaymentDate === true,
    // Only customers owe money.
    collectionObject: hasResult(NO_PROGRESS) && isCustomer(answers) && Boolean(answers.visitObjectId),
    repaymentCommitment: hasResult(NO_PROGRESS),
    confirmRepaymentAmount: hasResult(CONFIRMED),
    estimatedSignBackDate: hasResult(CONFIRMED),
    hasRepaymentCommitmentDate: hasPromiseDate,
    repaymentCommitmentDate: hasPromiseDate && answers.hasRepaymentCommitmentDate === true,
    remark: isMoney,
  } satisfies Partial<Record<keyof Answers, boolean>>
}

type Question = keyof ReturnType<typeof questionsOf>

/** Whether a field is asked only for some visits; the others are always shown. */
export const isQuestion = (name: keyof Answers | undefined): name is Question =>
  name !== undefined && name in questionsOf(noAnswers, false)

type Box = { name: string; label: string; placeholder?: string; multiline?: true }

export const talkBoxes: Box[] = [
  { name: 'introduceNewCustomer', label: '介绍新客情况：', multiline: true },
  { name: 'introduceNewProject', label: '介绍新工程情况：', multiline: true },
]

const stages: Box[] = [
  { name: 'projectInternalSituation', label: '项目内部阶段：', placeholder: '如消防、幕墙等' },
  {
    name: 'projectVehicleSituation',
    label: '工程用车情况：',
    placeholder: '含竞品品牌描述',
    multiline: true,
  },
]
const places: Box[] = [
  { name: 'projectSource', label: '工程来源：' },
  { name: 'theAddressCurrentStatus', label: '该地址现状：', multiline: true },
]

/** What is to be told of a site, by its working status. */
export const sceneBoxes = new Map([
  ['STARTED', stages],
  ['NOT_STARTED', stages],
  ['COMPLETED', places],
  ['NOT_EXIST', places],
])

/** What is to be told when nothing came of the talk. */
export function remarkBoxes(answers: Answers, customer?: CustomerRecord | null) {
  const { collectionObject, repaymentCommitment } = answers
  const isOther = isCustomer(answers) && collectionObject?.phone !== customer?.phone
  const boxes: (Box | false)[] = [
    { name: 'noSubstantialProgressReason', label: '无实质进展原因：', multiline: true },
    { name: 'bdAdvice', label: 'BD建议：', multiline: true },
    isOther && { name: 'editCollectionObjectReason', label: '修改催收对象原因：', multiline: true },
    repaymentCommitment === PART_PROMISED && {
      name: 'partialRepaymentDateAndAmount',
      label: '部分还款日期与额度：',
    },
  ]
  return boxes.filter((box) => box !== false)
}

/** Every box that is shown holds more than its label. */
export const inputGroupRules = (boxes: readonly Box[]) => [
  (texts: LabelledTexts | null) =>
    (boxes.length > 0 && boxes.every(({ name }) => /：\s*\S/.test(texts?.[name] ?? ''))) || '请输入完整',
]
