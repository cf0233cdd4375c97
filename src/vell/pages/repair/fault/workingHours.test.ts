import { findPart, workOf } from './workingHours'

const pump = {
  id: 7,
  workingHourQuotation: 80,
  standardWorkingHours: [{ repairType: 2, standardWorkingHour: 1.5 }],
}

it.each([
  ['CHANGE', 2, '9', { isFixed: true, costs: { manHourAmount: '3.0', manHourFee: '240.00' } }],
  ['REPAIR', 2, '0.7', { isFixed: false, costs: { manHourFee: '56.00' } }],
  [undefined, 1, undefined, { isFixed: false, costs: { manHourFee: '0.00' } }],
])('reckons the work of %s × %s in %s hours', (repairWay, num, manHourAmount, work) => {
  expect(workOf({ repairWay, num, manHourAmount }, pump)).toEqual(work)
})

it('finds a part at any depth, whatever kind its id is', () => {
  const tree = [{ id: 1 }, { id: 2, subNode: [{ id: 3, subNode: null }, pump] }]
  expect(findPart(tree, '7')).toBe(pump)
  expect(findPart(tree, undefined)).toBeUndefined()
})
