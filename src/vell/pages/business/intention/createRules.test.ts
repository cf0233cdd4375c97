import type { FormHandle } from '@/kit/form/types'
import { Apis } from '@/services/apis'
import type { CreditLevelTerms, SignSubjects } from '@/services/apis/types'
import { createRules } from './createRules'
import type { Values } from './values'

/** A form that is open, and somebody who types into it. */
function open(values: Values) {
  let held = values
  const form = {
    getValues: () => ({ ...held }),
    setValues: (given: Values) => void (held = { ...held, ...given }),
    setConfigs: () => undefined,
  } as unknown as FormHandle<Values>
  const rules = createRules({}, { facts: {}, values, configs: {} })
  rules.start(form)
  const type = (change: Values) => {
    held = { ...held, ...change }
    return rules.change(Object.keys(change)[0] as keyof Values)
  }
  return { rules, type, values: () => held }
}

/** Answers when the test lets it. */
function delayed<Reply>(endpoint: object, name: string) {
  const waiting: { answer: (reply: Reply) => void; fail: () => void }[] = []
  const asked = jest.spyOn(endpoint as Record<string, () => Promise<Reply>>, name).mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        waiting.push({ answer: resolve, fail: () => reject(new Error('网络异常')) })
      }),
  )
  return { waiting, asked }
}

const settle = () => new Promise((resolve) => setTimeout(resolve))
const subjects = (id: number): SignSubjects => ({ enterpriseSubjectList: [{ id }] })

beforeEach(() => {
  jest.restoreAllMocks()
  jest.spyOn(Apis.customer, 'get').mockResolvedValue({ contactAddress: { fullAddress: '新客户' } })
})

test('of two quick choices of a customer only the last one counts, whoever answers first', async () => {
  const { waiting } = delayed<SignSubjects>(Apis.customer, 'getCustomerSignSubject')
  jest.spyOn(Apis.customer, 'getCreditLevelTerms').mockResolvedValue(null)
  const { type, values } = open({ customerId: 1, customerSignSubjectId: 11 })
  void type({ customerId: 2 })
  void type({ customerId: 1 })
  waiting[1]?.answer(subjects(11))
  await settle()
  waiting[0]?.answer(subjects(22))
  await settle()
  expect(values()).toMatchObject({ customerId: 1, customerSignSubjectId: 11 })
  expect(values().customerAddress?.fullAddress).toBe('新客户')
})

test('terms that come late leave what was typed since, and those of another subject are dropped', async () => {
  jest
    .spyOn(Apis.customer, 'getCustomerSignSubject')
    .mockResolvedValue({ enterpriseSubjectList: [{ id: 11 }, { id: 12 }] })
  const { waiting } = delayed<CreditLevelTerms>(Apis.customer, 'getCreditLevelTerms')
  const { type, values } = open({ customerId: 1 })
  void type({ customerSignSubjectId: 11 })
  await settle()
  void type({ customerSignSubjectId: 12 })
  await settle()
  void type({ beforeEnterPrepay: '500' })
  waiting[0]?.answer({ settlementClause: { invoiceLimitDay: 99 } })
  waiting[1]?.answer({ settlementClause: { invoiceLimitDay: 7, beforeEnterPrepay: 900 } })
  await settle()
  expect(values()).toMatchObject({ invoiceLimitDay: 7, beforeEnterPrepay: '500' })
})

test('credit terms that got lost come with the next change that needs them, and leave what is typed meanwhile', async () => {
  jest.spyOn(Apis.customer, 'getCustomerSignSubject').mockResolvedValue(subjects(12))
  const { waiting, asked } = delayed<CreditLevelTerms>(Apis.customer, 'getCreditLevelTerms')
  const { rules, type, values } = open({ customerId: 1, customerSignSubjectId: 11, payRatio: 80 })
  void type({ customerSignSubjectId: 12 })
  await settle()
  waiting[0]?.fail()
  await settle()
  expect(values().payRatio).toBeUndefined()
  void type({ settlementPaymentType: 'REPAY_ON_TIME' })
  void type({ beforeEnterPrepay: '500' })
  waiting[1]?.answer({ settlementClause: { payRatio: 100, beforeEnterPrepay: 900, payDaysList: [10] } })
  await settle()
  const expected = { payRatio: 100, beforeEnterPrepay: '500', payDays: 10 }
  expect(values()).toMatchObject(expected)
  // Once they are known, neither a change of the customer's own record nor sending asks for them.
  await rules.refresh()
  await rules.flush()
  expect(values()).toMatchObject(expected)
  expect(asked).toHaveBeenCalledTimes(2)
})

test('terms that were missing from the start are asked for when the form is sent, not with each digit of the freight', async () => {
  const asked = jest.spyOn(Apis.customer, 'getCreditLevelTerms').mockRejectedValue(new Error('网络异常'))
  const { rules, type, values } = open({ customerId: 1, customerSignSubjectId: 11 })
  for (const logisticFee of ['8', '80', '800']) await type({ logisticFee })
  expect(asked).not.toHaveBeenCalled()
  await rules.flush()
  expect(asked).toHaveBeenCalledTimes(1)
  asked.mockResolvedValue({ settlementClause: { payRatio: 100 } })
  await rules.flush()
  expect(values()).toMatchObject({ logisticFee: '800', payRatio: 100 })
})

test('a signer who was chosen without a network brings his terms later, beside what was typed since', async () => {
  const { waiting } = delayed<SignSubjects>(Apis.customer, 'getCustomerSignSubject')
  const settlementClause = { payRatio: 100, beforeEnterPrepay: 900 }
  jest.spyOn(Apis.customer, 'getCreditLevelTerms').mockResolvedValue({ settlementClause })
  const { rules, type, values } = open({ customerId: 1 })
  void type({ customerSignSubjectId: 11 })
  waiting[0]?.fail()
  await settle()
  void type({ beforeEnterPrepay: '500' })
  const flushed = rules.flush()
  await settle()
  waiting[1]?.answer(subjects(11))
  await flushed
  expect(values()).toMatchObject({ payRatio: 100, beforeEnterPrepay: '500' })
})

test.each([
  ['then comes', true],
  ['fails again, which keeps nobody from sending', false],
])('what could not be asked is asked again before the form is sent, and %s', async (_, comes) => {
  const { waiting, asked } = delayed<SignSubjects>(Apis.customer, 'getCustomerSignSubject')
  const { rules, type, values } = open({ customerId: 1, customerSignSubjectId: 11 })
  void type({ customerId: 2 })
  waiting[0]?.fail()
  await settle()
  expect(values().customerSignSubjectId).toBe(11)
  const flushed = rules.flush()
  await settle()
  if (comes) waiting[1]?.answer(subjects(22))
  else waiting[1]?.fail()
  await flushed
  expect(asked).toHaveBeenCalledTimes(2)
  expect(values().customerSignSubjectId).toBeUndefined()
})
