import type { BareValue } from '@/kit/form/types'
import { noAnswers } from './answers'
import type { Answers } from './answers'
import { effects, inputGroupRules, questionsOf, remarkBoxes } from './rules'
import { fieldsOf } from './fields'
import { visitOf } from './visitOf'

const owing = (amount2Pay: string) => ({ amount2Pay, amount2Overdue: null, relProjects: [] })

const askedFor = (answers: Partial<Answers>, isExperimental = true) =>
  Object.entries(questionsOf({ ...noAnswers, visitObjectId: 7, ...answers }, isExperimental))
    .filter(([, isAsked]) => isAsked)
    .map(([name]) => name)

const mining = { purpose: 'CLUE_MINING' }
const customer = { ...mining, visitObjectType: 'CUSTOMER' }
const site = { ...mining, visitObjectType: 'PROJECT' }
const money = { purpose: 'RECONCILIATION_COLLECTION', visitObjectType: 'CUSTOMER' }
const talk = ['relProjects', 'communicationMode', 'communicationResult']

test.each<[string, Partial<Answers>, string[]]>([
  ['another purpose', { purpose: 'DEMAND', visitObjectType: 'CUSTOMER' }, ['content']],
  [
    'a customer who was met, before his kind is chosen',
    { ...mining, communicationPlace: 'STORE' },
    ['communicationPlace', 'carUseDemand', 'communicationRecord', 'foundCustomers'],
  ],
  [
    'a customer who was not there',
    { ...customer, communicationPlace: 'NO_CUSTOMER_SEEN' },
    ['communicationPlace', 'carUseDemand', 'customerInitiateMeeting', 'notMeetingReason', 'foundCustomers'],
  ],
  [
    'a site not yet at work',
    { ...site, workingStatus: 'NOT_STARTED' },
    ['workingStatus', 'projectBulletinBoard', 'sceneDesc', 'foundCustomers'],
  ],
  [
    'a part of the money came back',
    { ...money, communicationResult: '1', relProjects: owing('10.30'), thisRepaymentAmount: '10.2' },
    [...talk, 'thisRepaymentAmount', 'hasRemainRepaymentDate', 'remark'],
  ],
  [
    'all of the money came back',
    { ...money, communicationResult: '1', relProjects: owing('10.30'), thisRepaymentAmount: '10.3' },
    [...talk, 'thisRepaymentAmount', 'remark'],
  ],
  [
    'the money was promised for a day',
    {
      ...money,
      communicationResult: '2',
      repaymentCommitment: '1',
      hasRepaymentCommitmentDate: true,
    },
    [
      ...talk,
      'collectionObject',
      'repaymentCommitment',
      'hasRepaymentCommitmentDate',
      'repaymentCommitmentDate',
      'remark',
    ],
  ],
  [
    'nothing came of the talk at a site, which owes nothing itself',
    { ...money, visitObjectType: 'PROJECT', communicationResult: '2' },
    [...talk, 'repaymentCommitment', 'remark'],
  ],
])('%s: only what it asks for is shown', (_, answers, asked) => {
  expect(askedFor(answers)).toEqual(asked)
})

test('the older questionnaire asks for a text in place of the questions about leads', () => {
  expect(askedFor(customer, false)).toEqual(['content'])
})

test('another customer empties the form, the first one does not; debts that come late keep what was typed', () => {
  const typed: Answers = { ...noAnswers, ...money, visitObjectId: 8, content: '…', thisRepaymentAmount: '5' }
  expect(effects.visitObjectId?.(typed, { ...typed, visitObjectId: null })).toEqual({})
  expect(effects.visitObjectType?.(typed, { ...typed, visitObjectType: null })).toEqual({})
  expect(effects.visitObjectId?.(typed, { ...typed, visitObjectId: 7 })).toEqual({
    ...noAnswers,
    visitObjectType: 'CUSTOMER',
    visitObjectId: 8,
  })
  const known = { ...typed, relProjects: owing('900.00'), confirmRepaymentAmount: '900.00' }
  expect(effects.relProjects?.(known, typed)).toMatchObject({ thisRepaymentAmount: '5' })
  // Fewer sites were chosen: an amount that was only proposed follows.
  const fewer = { ...known, relProjects: owing('300.00') }
  expect(effects.relProjects?.(fewer, known)).toEqual({
    thisRepaymentAmount: '5',
    confirmRepaymentAmount: '300.00',
  })
})

test('who is visited is not among those who were found, and a corrected phone leaves the remark', () => {
  const found: Answers = { ...noAnswers, visitObjectId: 7, foundCustomers: { 7: { id: 7 }, 9: { id: 9 } } }
  expect(effects.visitObjectId?.(found, noAnswers)).toEqual({ foundCustomers: { 9: { id: 9 } } })

  const asked: Answers = { ...noAnswers, collectionObject: { id: 3, phone: '13900000008' } }
  expect(effects.collectionObject?.(asked, { ...asked, collectionObject: { id: 3 } })).toEqual({})
  expect(effects.collectionObject?.(asked, noAnswers)).toEqual({ remark: null })
})

const ruleOf = (name: keyof Answers, answers: Partial<Answers>) => {
  const options = { offersSites: true, isExperimental: true, read: () => ({ ...noAnswers, ...answers }) }
  const field = fieldsOf(options).find((each) => each.type !== 'group' && each.name === name)
  const rules = field?.type === 'group' ? [] : (field?.rules ?? [])
  return (value: BareValue) => rules.map((rule) => rule(value)).find((answer) => answer !== true) ?? true
}

test.each<[keyof Answers, string, unknown]>([
  ['content', '一二三四五六七八九十', true],
  ['content', '一二三四五六七八九 ', '跑动内容不少于10个字'],
  ['thisRepaymentAmount', '12.', true],
  ['thisRepaymentAmount', '12.345', '最多到小数点后2位'],
  ['thisRepaymentAmount', '0', '只能输入大于0的数'],
  ['thisRepaymentAmount', '999.01', '回款金额不能大于剩余款项金额'],
  ['confirmRepaymentAmount', '1000', '确认金额不能大于剩余款项金额'],
  ['confirmRepaymentAmount', '-5', '请输入正确的金额'],
])('%s "%s": %s', (name, value, answer) => {
  expect(ruleOf(name, { relProjects: owing('999.00') })(value)).toBe(answer)
})

test('who owes nothing known is held to no amount', () => {
  expect(ruleOf('confirmRepaymentAmount', {})('1000')).toBe(true)
})

test('nothing came of it: every box that is shown must be filled, and only what is shown is sent', () => {
  const met = { id: 7, name: '周建国', phone: '13900000007' }
  const answers: Answers = {
    ...noAnswers,
    ...money,
    visitObjectId: met.id,
    communicationResult: '2',
    repaymentCommitment: '2',
    collectionObject: { name: '周建国', phone: met.phone },
    // The debts came late, and the draft was begun for another purpose.
    thisRepaymentAmount: '5',
    foundCustomers: { 9: { id: 9 } },
  }
  const boxes = remarkBoxes(answers, met)
  expect(boxes.map(({ label }) => label)).toEqual(['无实质进展原因：', 'BD建议：', '部分还款日期与额度：'])
  const [isFilled] = inputGroupRules(boxes)
  const texts = {
    noSubstantialProgressReason: '无实质进展原因：老板出差',
    bdAdvice: 'BD建议：下周再去',
    // Its box is gone.
    editCollectionObjectReason: '修改催收对象原因：',
    partialRepaymentDateAndAmount: '部分还款日期与额度：',
  }
  expect(isFilled?.(texts)).toBe('请输入完整')
  const remark = { ...texts, partialRepaymentDateAndAmount: '部分还款日期与额度：月底五万' }
  expect(isFilled?.(remark)).toBe(true)

  const [purpose] = visitOf({ ...answers, remark }, { customer: met }, true).purposes ?? []
  expect(purpose).toMatchObject({
    content: null,
    foundCustomerIds: [],
    customerContent: { remark: null, bdAdvice: 'BD建议：下周再去', thisRepaymentAmount: null },
    projectContent: null,
  })
  expect(purpose?.customerContent).not.toHaveProperty('editCollectionObjectReason')
})
