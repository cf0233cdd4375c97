/*
 * Checks the date rule between framework contract and order, and which fields the upload form
 * shows for each contract type. The second part runs the type through typeOf first, as unknown
 * route data would be.
 */
import { comesFirst, signedOrder, typeOf, uploadFields } from './uploadFields'

// The same day passes, a day later returns the message instead of false, and a missing date on
// either side leaves nothing to compare.
test.each([
  ['2026-05-01', '2026-05-02', true],
  ['2026-05-02', '2026-05-02', true],
  ['2026-05-03', '2026-05-02', '合同签署日期不能晚于订单签署日期'],
  ['2026-05-03', '', true],
  ['', '2026-05-02', true],
])('a framework contract of %s with an order of %s: %s', (value, signDate, expected) => {
  expect(comesFirst({ value, values: { ...signedOrder(undefined), signDate } })).toBe(expected)
})

/**
 * Lists the visible fields by name, with the file limit where there is one. Groups have no name,
 * so the empty array makes flatMap drop them.
 */
const asked = (contractType: unknown, isContractSigned: boolean) =>
  uploadFields({
    type: typeOf(contractType),
    isContractSigned,
    openContract: jest.fn(),
    openOrder: jest.fn(),
  })
    .filter((field) => !('visible' in field) || field.visible)
    .flatMap((field) => ('maxFiles' in field ? `${field.name} ${field.maxFiles}` : (field.name ?? [])))

const standard = { trueValue: 'STANDARD_ORDER_CONTRACTS' }
const contract = ['contractsTemplate', 'contracts 2', 'contractSignDate']
const order = ['orderContractsTemplate', 'orderContracts 2', 'signDate']

// The string 'x' has no trueValue, so typeOf finds nothing: the selector field replaces the name
// field, and the limit is that of a standard order, 2 files.
test.each([
  ['a first standard order', standard, false, ['orderContractsName', ...contract, ...order]],
  ['a further one', standard, true, ['orderContractsName', ...order]],
  [
    "the other party's papers",
    { trueValue: 'THIRD_PARTY_ORDER_CONTRACTS' },
    false,
    ['orderContractsName', 'orderContracts 5', 'signDate'],
  ],
  ['an odd link', 'x', true, ['orderContractsType', ...order]],
])('asks for what belongs to %s', (_, type, isSigned, expected) => {
  expect(asked(type, isSigned)).toEqual(expected)
})
