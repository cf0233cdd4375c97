import { Badge } from '@/kit/Badge'
import type { LabelValueRow } from '@/kit/LabelValues'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount, LabelledTexts, VisitPurpose, VisitRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { isClueMining, isCustomer, isReconciliationCollection, NO_CUSTOMER_SEEN } from '../purposes'
import { customersOf, picturesOf, Projects, WithNotes } from './parts'

const REPAID = 1
const NO_PROGRESS = 2
const CONFIRMED = 3
const ALL_PROMISED = 1

const yesOrNo = (answer: unknown) => (answer === true ? '是' : answer === false ? '否' : '')

const isAmount = (amount: Amount | null | undefined): amount is Amount => amount != null && amount !== ''

/** With two decimals; what is no number stays as it is. */
const sumText = (amount: Amount | null | undefined) =>
  isAmount(amount) && !Number.isNaN(Number(amount)) ? money.print(amount) : String(amount ?? '')

/** Each on a line of its own. */
const lines = (texts: (string | null | undefined)[]) => texts.filter(Boolean).join('\n')
const linesOf = (texts: LabelledTexts | null | undefined) => lines(Object.values(texts ?? {}))

/** What was found out about new customers and sites. */
function miningRows(purpose: VisitPurpose, visit: VisitRecord): LabelValueRow[] {
  const found = { label: '挖掘到的客户', value: customersOf(purpose.foundCustomers) }
  if (isCustomer(visit)) {
    const answers = purpose.customerContent ?? {}
    const isNobodySeen = answers.communicationPlace === NO_CUSTOMER_SEEN
    return [
      { label: '沟通地点', value: answers.communicationPlaceDesc },
      { label: '是否有用车需求', value: yesOrNo(answers.carUseDemand) },
      !isNobodySeen && { label: '沟通记录', value: linesOf(answers.communicationRecord) },
      isNobodySeen && { label: '是否客户发起会面', value: yesOrNo(answers.customerInitiateMeeting) },
      isNobodySeen && { label: '未见面原因', value: answers.notMeetingReason },
      found,
    ]
  }
  const answers = purpose.projectContent ?? {}
  const { workingStatus } = answers
  const isStarted = workingStatus === 'STARTED'
  return [
    { label: '开工状态', value: answers.workingStatusDesc },
    (isStarted || workingStatus === 'NOT_STARTED') && {
      label: '拍摄项目公示板',
      value: picturesOf(answers.projectBulletinBoard),
    },
    isStarted && { label: '宣传海报张贴', value: picturesOf(answers.propagandaPoster) },
    isStarted && { label: '工程是否存在竞品用车', value: answers.competitorSituationDesc },
    isStarted && { label: '是否为重点跟踪工程', value: yesOrNo(answers.keyFollowUpProject) },
    Boolean(workingStatus) && { label: '现场描述', value: linesOf(answers.sceneDesc) },
    found,
  ]
}

/** What was talked about the money that a customer owes. */
function moneyRows({ customerContent, projectContent }: VisitPurpose): LabelValueRow[] {
  const answers = customerContent ?? projectContent ?? {}
  const { amount2Pay, amount2Overdue, thisRepaymentAmount, collectionObject: target } = answers
  const [result, commitment] = [Number(answers.communicationResult), Number(answers.repaymentCommitment)]
  const isRepaid = result === REPAID
  const isStuck = result === NO_PROGRESS
  const isConfirmed = result === CONFIRMED
  const hasPromiseDate = isConfirmed || commitment === ALL_PROMISED
  const projects = listOf(answers.relProjects)
  return [
    isAmount(amount2Pay) && {
      label: '待收款金额',
      value: (
        <View>
          <Text style="text-din text-24 text-600">{sumText(amount2Pay)}</Text>
          <Text style="text-12 text-2">{`已逾期金额：${sumText(amount2Overdue) || '-'}`}</Text>
        </View>
      ),
    },
    projects.length > 0 && { label: '关联工程', value: <Projects projects={projects} /> },
    { label: '沟通方式', value: answers.communicationModeDesc },
    { label: '沟通结果', value: answers.communicationResultDesc },
    isRepaid && { label: '回款金额', value: sumText(thisRepaymentAmount) },
    isRepaid &&
      money.compare(amount2Pay, thisRepaymentAmount) > 0 && {
        label: '是否有余款还款时间',
        value: yesOrNo(answers.hasRemainRepaymentDate),
      },
    isRepaid &&
      answers.hasRemainRepaymentDate === true && {
        label: '余款还款时间',
        value: answers.remainRepaymentDate,
      },
    isStuck && {
      label: '催收对象',
      value: (
        <WithNotes
          value={target?.name}
          notes={[`手机号：${target?.phone || '-'}`, `职位：${target?.jobOther || target?.jobDesc || '-'}`]}
        />
      ),
    },
    isStuck && { label: '还款承诺', value: answers.repaymentCommitmentDesc },
    isConfirmed && { label: '确认金额', value: sumText(answers.confirmRepaymentAmount) },
    isConfirmed && { label: '预计签回时间', value: answers.estimatedSignBackDate },
    hasPromiseDate && {
      label: '是否有承诺还款日期',
      value: yesOrNo(answers.hasRepaymentCommitmentDate),
    },
    hasPromiseDate &&
      answers.hasRepaymentCommitmentDate === true && {
        label: '承诺还款日期',
        value: answers.repaymentCommitmentDate,
      },
    {
      label: '备注',
      value: isStuck
        ? lines([
            answers.noSubstantialProgressReason,
            answers.bdAdvice,
            answers.editCollectionObjectReason,
            answers.partialRepaymentDateAndAmount,
          ])
        : answers.remark,
    },
  ]
}

/** The rows of one purpose: the answers to the questions that it asks. */
export function purposeRows(purpose: VisitPurpose, visit: VisitRecord): LabelValueRow[] {
  const kind = { purpose: purpose.code }
  const isMining = visit.protocolVersion === 'V2' && isClueMining(kind)
  const isMoney = isReconciliationCollection(kind)
  const word = visit.visitType === 'VISIT' ? '跑动' : '陪访'
  return [
    {
      value: (
        <View style="row items-center gap-8">
          <Badge color="purple">目的</Badge>
          <Text style="flex-1 text-16 text-500">{purpose.name || '-'}</Text>
        </View>
      ),
    },
    !isMining && !isMoney && { label: `${word}内容阐述`, value: purpose.content },
    ...(isMining ? miningRows(purpose, visit) : []),
    ...(isMoney ? moneyRows(purpose) : []),
  ]
}
