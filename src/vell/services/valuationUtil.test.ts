import { valuationUtil } from './valuationUtil'

test.each([
  ['DRY_LEASE', 'HOUR', '其他'],
  ['DRY_LEASE', 'DAY', '进场日 退场日 其他'],
  ['DRY_LEASE', 'MONTH', '进场日 退场日 干租-月租 其他'],
  ['WET_LEASE', 'MONTH', '湿租 湿租-月租 其他'],
  ['WET_LEASE', 'MACHINE_TEAM', '湿租 湿租-台班 其他'],
  ['WET_LEASE', 'TON', '其他'],
])('a machine leased as %s by %s needs the clauses %s', (leasingModel, valuationWay, clauses) => {
  const needs = valuationUtil.getShowValuationsNeed([{ leasingModel, valuationWay }])
  const sections = valuationUtil.getShowValuationSection(needs)
  expect(sections.map(({ label }) => label).join(' ')).toBe(clauses)
  expect(needs.hasWetExt).toBe(valuationWay === 'TON')
})
