import { effects, numbersOf, settled, shortageIn } from './rules'
import type { Facts } from './rules'
import { withStored } from './stored'
import { recordOf, valuesOf } from './values'
import type { Values } from './values'

const schemes = ['FULL_PREPAY', 'TURN_UP_BEFORE_PAY', 'PAY_IN_END', 'REPAY_ON_TIME']
const facts: Facts = {
  customerSubjects: [
    { id: 1, taxpayerQualificationType: 1 },
    { id: 2, taxpayerQualificationType: 2 },
    { id: 3, taxpayerQualificationType: 0 },
  ],
  merchantSubjects: [
    { id: '11', taxpayerQualificationType: 1 },
    { id: '12', taxpayerQualificationType: 2 },
  ],
  taxRates: [1, 3, 13],
  terms: {
    settlementClause: {
      settlementPaymentTypes: schemes.map((settlementPaymentType) => ({ settlementPaymentType })),
      payDaysList: [10, 15],
      reconciliationDay: 25,
      payRatio: 80,
      beforeEnterPrepay: 500,
    },
  },
}

const lines = [
  { spuId: 1, num: 2, taxMonthPrice: 900 },
  { spuId: 2, num: 1 },
]

type Case = [what: string, changed: keyof Values, values: Values, expected: Partial<Values>]

it.each<Case>([
  [
    'a merchant taxed otherwise gives way',
    'customerSignSubjectId',
    { customerSignSubjectId: 2, storeSignSubjectId: '11', taxRate: 13 },
    { storeSignSubjectId: '12', taxRate: null },
  ],
  [
    'a general taxpayer brings his rate',
    'customerSignSubjectId',
    { customerSignSubjectId: 1 },
    { storeSignSubjectId: '11', taxRate: 13 },
  ],
  ['a person agrees with any merchant', 'customerSignSubjectId', { customerSignSubjectId: 3 }, {}],
  ['who fetches pays no freight', 'logisticsMethods', { logisticsMethods: 2 }, { logisticFee: 0 }],
  ['another way asks for another freight', 'logisticsMethods', { logisticsMethods: 3 }, { logisticFee: '' }],
  ['more machines ask for another freight', 'devices', { devices: [lines[0]!] }, { logisticFee: '' }],
  [
    'a price does not touch the freight',
    'devices',
    { devices: [lines[1]!, { ...lines[0], num: 2, taxMonthPrice: 1 }] },
    {},
  ],
  ['a general taxpayer fixes the rate', 'storeSignSubjectId', { storeSignSubjectId: 11 }, { taxRate: 13 }],
  ['another merchant asks for the rate', 'storeSignSubjectId', { storeSignSubjectId: 12 }, { taxRate: null }],
  [
    'a new scheme asks for new amounts',
    'settlementPaymentType',
    { settlementPaymentType: 'TURN_UP_BEFORE_PAY', signingDayPay: 100, beforeEnterPrepay: 5, payDays: 10 },
    { signingDayPay: null, beforeEnterPrepay: null, payDays: null, payRatio: null },
  ],
  [
    'credit terms fill in a monthly payment',
    'settlementPaymentType',
    { settlementPaymentType: 'REPAY_ON_TIME' },
    { reconciliationDay: 25, payRatio: 80, payDays: 10, beforeEnterPrepay: 500, signingDayPay: null },
  ],
])('%s', (_, changed, values, expected) => {
  const made = { numbers: numbersOf(lines) }
  expect(effects[changed]?.(values, facts, made)).toEqual(
    Object.keys(expected).length ? expect.objectContaining(expected) : {},
  )
})

it.each<[string, Values, Facts, Partial<Values>]>([
  [
    'typed amounts stay',
    { settlementPaymentType: 'TURN_UP_BEFORE_PAY', signingDayPay: '100', enterDayPay: '50' },
    facts,
    {},
  ],
  [
    'a choice that is not offered any more goes, with what belonged to it',
    { settlementPaymentType: 'SEGMENT', customerSignSubjectId: 9, payDays: 10 },
    facts,
    { settlementPaymentType: null, customerSignSubjectId: null, payDays: null },
  ],
  [
    'what was agreed stays, and what is emptied stays empty while the next amount is typed',
    {
      settlementPaymentType: 'REPAY_ON_TIME',
      reconciliationDay: 1,
      payRatio: 50,
      payDays: 15,
      beforeEnterPrepay: '',
    },
    facts,
    {},
  ],
  [
    'codes that were stored as texts become those of the options',
    {
      settlementPaymentType: 'REPAY_ON_TIME',
      reconciliationDay: 25,
      payRatio: 80,
      beforeEnterPrepay: 7,
      payDays: '15',
      logisticsExemptionRule: '2',
    } as unknown as Values,
    { terms: { ...facts.terms, logisticsExemptionRuleClause: [{ logisticsExemptionRule: 2 }] } },
    { payDays: 15, logisticsExemptionRule: 2 },
  ],
  [
    'nothing goes before the server has told',
    { settlementPaymentType: 'PAY_IN_END', customerSignSubjectId: 9, taxRate: 6 },
    {},
    {},
  ],
  [
    'an address is only filled in',
    { customerAddress: { fullAddress: 'A' } },
    { address: { fullAddress: 'B' } },
    {},
  ],
  [
    'a missing address comes from the customer',
    {},
    { address: { fullAddress: 'B' } },
    { customerAddress: { fullAddress: 'B' } },
  ],
  [
    'ids become those of the options',
    { storeSignSubjectId: 11, taxRate: '13' },
    facts,
    { storeSignSubjectId: '11', taxRate: 13 },
  ],
])('%s', (_, values, known, expected) => expect(settled(values, known)).toEqual(expected))

it('bears lines that are nothing, and mappings that are no lists', () => {
  const odd = [
    null,
    { spuId: 1, num: 1, extInfo: '{', spuMapping: { mappings: 'x' } },
  ] as unknown as Values['devices']
  const prices = { 1: { taxFloorMonthPrice: 5 } }
  expect(settled({ devices: odd }, { prices, stock: [] }).devices).toMatchObject([
    { extInfo: '{', price: prices[1] },
  ])
  expect(valuesOf({ devices: odd, sign: null, settlementTerm: 'x' as never })).toMatchObject({
    logisticsMethods: 1,
  })
})

it('names every machine that is short, once', () => {
  const stock = [
    { spuId: '1', spuName: '剪叉车', inventoryNum: 1 },
    { spuId: '2', spuName: '臂车', inventoryNum: 0 },
    { spuId: '3', spuName: '叉车', inventoryNum: 0 },
  ]
  expect(shortageIn(lines, stock)).toBe('剪叉车仅剩1台，臂车仅剩0台，库存不足，是否继续创建订单？')
  expect(shortageIn(lines, stock.slice(2))).toBe('')
})

it.each([
  [{ logisticFee: '12.' }, { logisticFee: '12.' }],
  [{ logisticFee: '' }, { logisticFee: null }],
  [{ logisticFee: '-1' }, { logisticFee: null }],
  [{ logisticFee: '1e3' }, { logisticFee: null }],
  [{ afterExitPayDays: '05' }, { afterExitPayDays: null, settlementTerm: { afterExitPayDays: null } }],
  [
    { specialAgreementContent: '', storeSignSubjectId: null, constructionContentOther: '' },
    {
      settlementTerm: { specialAgreementContent: null },
      sign: { storeSignSubjectId: null },
      specialReplenish: { constructionContentOther: null },
    },
  ],
  [{ afterExitPayDays: '15' }, { settlementTerm: { afterExitPayDays: '15' } }],
  [{ entryDate: undefined }, { note: null, entryDate: null }],
  [
    { constructionContentTypes: ['OTHER'], constructionContentOther: '拆除' },
    { specialReplenish: { constructionContentOther: '拆除' } },
  ],
  [
    { constructionContentTypes: ['WALL'], constructionContentOther: '拆除' },
    { constructionContentOther: null, specialReplenish: { constructionContentOther: null } },
  ],
])('%j is sent as %j', (values, sent) => expect(recordOf(values)).toMatchObject(sent))

it.each([
  [
    'at the current terms, but without a signer who is gone',
    'INCOMPLETE',
    facts.terms,
    { beforeEnterPrepay: 500, payRatio: 80, customerSignSubjectId: null },
  ],
  [
    'as it was agreed where it can only be read',
    'APPROVED',
    undefined,
    { beforeEnterPrepay: 100, payRatio: 50, customerSignSubjectId: 9 },
  ],
] as const)('opens with what was chosen, whatever is offered by now, %s', (_, status, terms, expected) => {
  const settlementTerm = {
    settlementPaymentType: 'REPAY_ON_TIME',
    beforeEnterPrepay: 100,
    payRatio: 50,
    payDays: 45,
    taxRate: 6,
    invoiceType: null,
    logisticsExemptionRule: 7,
  }
  const sign = { customerSignSubjectId: 9, customerSignSubjectName: '旧主体', storeSignSubjectId: 12 }
  const record = { status, settlementTerm, sign }
  const values = valuesOf(record, terms)
  const offered = withStored(facts, record, values)
  expect({ ...values, ...settled(values, offered) }).toMatchObject({
    settlementPaymentType: 'REPAY_ON_TIME',
    payDays: 45,
    taxRate: 6,
    invoiceType: 'SPECIAL_INVOICE',
    logisticsExemptionRule: 7,
    ...expected,
  })
  // Once the user has chosen another subject, the old one is gone, and what only its terms offered.
  const changed = { ...values, customerSignSubjectId: 1 }
  const others = withStored(facts, record, changed)
  expect(others.customerSubjects).toHaveLength(3)
  expect(settled(changed, others)).toMatchObject({ payDays: null, logisticsExemptionRule: null })
})
