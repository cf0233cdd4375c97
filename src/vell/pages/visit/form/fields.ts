import '@/components/business/fieldTypes/fieldTypes'
import { fromToday } from '@/components/business/fields/fromToday'
import { yesOrNo } from '@/components/business/fields/yesOrNo'
import type { FieldDescriptor } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import type { FileSource } from '@/services/filePicker'
import { money } from '@/services/money'
import { isCustomer } from '../purposes'
import type { Answers } from './answers'
import { inputGroupRules, isQuestion, NO_PROGRESS, owedIn, questionsOf, talkBoxes } from './rules'
import { purposesFor } from './settings'

type Field = FieldDescriptor<Answers>

const decision = {
  type: 'selector',
  appearance: 'button',
  options: yesOrNo(),
} as const

const among = (question: string) =>
  ({
    type: 'selector',
    appearance: 'button',
    labelKey: 'name',
    valueKey: 'code',
    request: () => Apis.common.getDictList({ dictType: `TOLMERE_VISIT_PURPOSE_${question}` }),
  }) as const

const isSite = (answers: Answers) => !isCustomer(answers)
const hasNoProgress = ({ communicationResult }: Answers) => communicationResult === NO_PROGRESS

type Options = {
  /** Whether the user can choose a site as visited, not only a customer. */
  offersSites: boolean
  isExperimental: boolean
  /** What the form holds by now. */
  read: () => Answers
}

export function fieldsOf({ offersSites, isExperimental, read }: Options): Field[] {
  const picture = { type: 'uploaderImage', watermarked: true } as const
  const sources: FileSource[] = isExperimental ? ['photo', 'camera'] : ['camera']

  const isOwed = (amount: string | null) => {
    const owed = owedIn(read())
    return owed === null || money.compare(amount, owed) <= 0
  }

  const fields: Field[] = [
    { type: 'group', name: 'object' },
    {
      name: 'visitObjectType',
      label: '跑动对象类型',
      type: 'radio',
      required: true,
      options: [
        { label: '客户', trueValue: 'CUSTOMER' },
        ...(offersSites ? [{ label: '工程', trueValue: 'PROJECT' }] : []),
      ],
    },
    {
      name: 'visitObjectId',
      label: '跑动对象',
      type: 'pickerCustomer',
      required: true,
      visible: isCustomer,
    },
    {
      name: 'visitObjectId',
      label: '跑动对象',
      type: 'pickerProject',
      placeholder: '请选择工程',
      required: true,
      visible: isSite,
    },

    { type: 'group', name: 'purpose' },
    {
      name: 'purpose',
      label: '跑动目的',
      type: 'selector',
      appearance: 'button',
      labelKey: 'name',
      valueKey: 'code',
      request: purposesFor(read()),
      expectedRows: 3,
      required: true,
    },
    {
      name: 'content',
      label: '跑动内容阐述',
      multiline: true,
      countable: true,
      maxLength: 200,
      placeholder: '不少于10个字',
      required: true,
      rules: [(content: string) => content.trim().length >= 10 || '跑动内容不少于10个字'],
    },

    { type: 'group', name: 'debts' },
    { name: 'relProjects', type: 'pickerDebtProject' },

    { type: 'group', name: 'details' },
    { name: 'communicationPlace', label: '沟通地点', required: true, ...among('COMMUNICATION_PLACE') },
    { name: 'carUseDemand', label: '是否有用车需求', required: true, ...decision },
    {
      name: 'communicationRecord',
      label: '沟通记录',
      type: 'inputGroup',
      fields: talkBoxes,
      rules: inputGroupRules(talkBoxes),
      required: true,
    },
    { name: 'customerInitiateMeeting', label: '是否客户发起会面', required: true, ...decision },
    {
      name: 'notMeetingReason',
      label: '未见面原因',
      multiline: true,
      countable: true,
      maxLength: 200,
      placeholder: '请输入未能见面原因',
      required: true,
    },
    { name: 'workingStatus', label: '开工状态', required: true, ...among('WORKING_STATUS') },
    { name: 'projectBulletinBoard', label: '拍摄项目公示板', ...picture },
    { name: 'propagandaPoster', label: '宣传海报张贴', ...picture },
    {
      name: 'competitorSituation',
      label: '工程是否存在竞品用车',
      required: true,
      ...among('COMPETITOR_SITUATION'),
    },
    { name: 'keyFollowUpProject', label: '是否为重点跟踪工程', required: true, ...decision },
    { name: 'sceneDesc', label: '现场描述', type: 'inputGroup', required: true },
    { name: 'foundCustomers', label: '挖掘到的客户', type: 'pickerCustomer', multiple: true },

    { name: 'communicationMode', label: '沟通方式', required: true, ...among('COMMUNICATION_MODE') },
    { name: 'communicationResult', label: '沟通结果', required: true, ...among('COMMUNICATION_RESULT') },
    {
      name: 'thisRepaymentAmount',
      label: '回款金额',
      keyboardType: 'decimal-pad',
      required: true,
      rules: [
        (amount: string) => Number(amount) > 0 || '只能输入大于0的数',
        (amount: string) => /^\d+(\.\d{0,2})?$/.test(amount) || '最多到小数点后2位',
        (amount: string) => isOwed(amount) || '回款金额不能大于剩余款项金额',
      ],
    },
    { name: 'hasRemainRepaymentDate', label: '是否有余款还款时间', required: true, ...decision },
    { name: 'remainRepaymentDate', label: '余款还款时间', required: true, ...fromToday },
    { name: 'collectionObject', label: '催收对象', type: 'pickerDebtor', required: true },
    {
      name: 'repaymentCommitment',
      label: '还款承诺',
      required: true,
      ...among('REPAYMENT_COMMITMENT'),
    },
    {
      name: 'confirmRepaymentAmount',
      label: '确认金额',
      keyboardType: 'decimal-pad',
      required: true,
      rules: [
        (amount: string) => /^\d+(\.\d*)?$/.test(amount) || '请输入正确的金额',
        (amount: string) => isOwed(amount) || '确认金额不能大于剩余款项金额',
      ],
    },
    {
      name: 'estimatedSignBackDate',
      label: '预计签回时间',
      required: true,
      helpText: '以到达我司归档为准',
      ...fromToday,
    },
    { name: 'hasRepaymentCommitmentDate', label: '是否有承诺还款日期', required: true, ...decision },
    { name: 'repaymentCommitmentDate', label: '承诺还款日期', required: true, ...fromToday },
    { name: 'remark', label: '备注', type: 'inputGroup', required: true, visible: hasNoProgress },
    {
      name: 'remark',
      label: '备注',
      multiline: true,
      countable: true,
      maxLength: 500,
      visible: (answers) => !hasNoProgress(answers),
    },

    { type: 'group', name: 'photos' },
    {
      name: 'photos',
      label: '上传资料',
      ...picture,
      sources,
      maxFiles: 9,
      required: true,
    },
  ]
  return fields.map((field) => {
    if (field.type === 'group' || !isQuestion(field.name)) return field
    const { name, visible = () => true } = field
    return {
      ...field,
      visible: (answers: Answers) => questionsOf(answers, isExperimental)[name] && visible(answers),
    }
  })
}
