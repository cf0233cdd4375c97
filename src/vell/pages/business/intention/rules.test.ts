import type { Facts } from './rules'
import {
  changeLeasingModel,
  effects,
  follow,
  setCustomerAddress,
  setCustomerSignSubjectId,
  setPayDays,
  setSalesBdId,
  setTaxRate,
} from './rules'
import type { Values } from './values'

type Case = [what: string, field: keyof Values, before: Values, after: Partial<Values>]

test.each<Case>([
  [
    'who fetches the machines pays no freight',
    'logisticsMethods',
    { logisticsMethods: 2 },
    { logisticFee: 0 },
  ],
  ['the freight stays while we bring them', 'logisticFee', { logisticsMethods: 1, logisticFee: '12.' }, {}],
  [
    'no invoice, no term for it',
    'invoiceType',
    { invoiceType: 'NO_INVOICING' },
    { invoiceLimitDay: undefined },
  ],
  ['other parts are named', 'deviceWearingParts', { deviceWearingParts: ['斗齿', '其他'] }, {}],
  [
    'no other parts, no name for them',
    'deviceWearingParts',
    { deviceWearingParts: ['斗齿'] },
    { deviceWearingPartsOther: undefined },
  ],
  [
    'the customer bears meals and lodging',
    'operatorLivingCost',
    { operatorMealsCost: 2, operatorLivingCost: 2 },
    { operatorLivingFee: undefined },
  ],
  ['he bears one of them', 'operatorMealsCost', { operatorMealsCost: 2, operatorLivingCost: 1 }, {}],
])('%s', (_, field, before, after) => {
  expect(follow(effects[field] ?? [], before, {}).values).toEqual(after)
})

test.each([
  ['a first choice keeps the machines', true, { taxRate: 9 }],
  ['another one empties them', false, { taxRate: 9, devices: [] }],
])('leasing with an operator: %s', (_, isFirst, after) => {
  const rules = [changeLeasingModel(isFirst), setTaxRate]
  const outcome = follow(rules, { leasingModel: 'WET_LEASE', taxRate: 13, devices: [{ spuId: 1 }] }, {})
  expect(outcome.values).toEqual(after)
  expect(outcome.configs.taxRate?.options).toEqual([
    { label: '9%', value: 9 },
    { label: '3%', value: 3 },
    { label: '1%', value: 1 },
    { label: '0%', value: 0 },
  ])
})

test('a stored tax rate survives, also 0', () => {
  expect(follow([setTaxRate], { leasingModel: 'WET_LEASE', taxRate: 0 }, {}).values).toEqual({ taxRate: 0 })
})

test.each([
  ['a new intention is its maker’s own', true, true, { salesBdId: 5 }, true],
  ['a stored one stays open', false, true, { salesBdId: 5 }, undefined],
  ['others choose', true, false, { salesBdId: undefined }, undefined],
])('who looks after it: %s', (_, isNew, currentUser, after, disabled) => {
  const outcome = follow([setSalesBdId(isNew)], {}, { staff: [{ id: 4 }, { id: 5, currentUser }] })
  expect(outcome.values).toEqual(after)
  expect(outcome.configs.salesBdId?.disabled).toBe(disabled)
})

test.each([
  ['a verified one is fine', '6', 6, ''],
  ['another shows why not', 7, 7, '未认证'],
  ['one that is no longer offered goes', 8, undefined, undefined],
])('who signs for the customer: %s', (_, customerSignSubjectId, id, errorText) => {
  const customerSubjects = [
    { id: 6, authStatusEnum: 2, authNotice: '已认证' },
    { id: 7, authStatusEnum: 1, authNotice: '未认证' },
  ]
  const outcome = follow([setCustomerSignSubjectId], { customerSignSubjectId }, { customerSubjects })
  expect(outcome.values).toEqual({ customerSignSubjectId: id })
  expect(outcome.configs.customerSignSubjectId?.errorText).toBe(errorText)
})

test('who signs stays once it is agreed, although he is offered no more', () => {
  const facts = { customerSubjects: [{ id: 6 }] }
  const values = { customerId: 1, customerSignSubjectId: 8 }
  expect(follow([setCustomerSignSubjectId], values, facts, ['customerSignSubjectId']).values).toEqual({})
})

test('the credit terms win over what was agreed, but for scheme and days', () => {
  const facts: Facts = {
    terms: {
      settlementClause: {
        invoiceType: 'ORDINARY_INVOICE',
        settlementPaymentType: 'FULL_PREPAY',
        payDays: 3,
        payDaysList: [10, 15],
      },
    },
  }
  const values = { customerSignSubjectId: 6, invoiceType: 'SPECIAL_INVOICE', settlementPaymentType: 'OTHERS' }
  expect(follow([setPayDays], values, facts).values).toEqual({ invoiceType: 'ORDINARY_INVOICE', payDays: 10 })
  expect(follow([setPayDays], { ...values, payDays: 0 }, facts).values).not.toHaveProperty('payDays')
  expect(follow([setPayDays], { payDays: null }, facts).values).toEqual({})
})

test('another customer has another address', () => {
  const customer = { contactAddress: { fullAddress: '武汉' } }
  const values = { customerId: 2, customerAddress: { fullAddress: '襄阳' } }
  expect(follow([setCustomerAddress], values, { customer }).values).toEqual({})
  const rules = [...(effects.customerId ?? []), setCustomerAddress]
  expect(follow(rules, values, { customer }).values).toEqual({ customerAddress: customer.contactAddress })
})
