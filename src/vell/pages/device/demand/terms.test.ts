import type { ExcavatorLine, SpuNode } from '@/services/apis/types'
import { termFields } from './termFields'
import { changesAfter, lineOfTerms, startOfTerms, tagsOf } from './terms'
import type { Terms } from './terms'

const type: SpuNode = {
  id: 9,
  name: '中型挖掘机',
  subNode: [{ id: 91, name: '徐工XE215D', subNode: [{ id: 911, machineType: 'XE215D' }] }],
}
const month: Terms = { valuationWay: 1, quoteTax: 1, deviceWorkingHours: 7, rent: 4500 }
const shift: Terms = { ...month, valuationWay: 2 }
const machine = { preDeviceInstanceId: 5, preDeviceInstanceSN: 'SN5' }
const reserved = (sku: object) => {
  const mappings = [{ spuMappingId: 91, skuList: [{ skuId: 911, ...sku }] }]
  return { mappings, allMappings: mappings }
}

it.each<[string, keyof Terms, Terms, Terms]>([
  ['the fee is cut after the cent', 'rent', month, { deviceOvertimeFee: 642.85 }],
  [
    'a decimal rent loses no cent',
    'rent',
    { ...month, deviceWorkingHours: 1, rent: '1.15' },
    { deviceOvertimeFee: 1.15 },
  ],
  [
    'no hours, no fee',
    'deviceWorkingHours',
    { ...month, deviceWorkingHours: 0 },
    { deviceOvertimeFee: null },
  ],
  ['no rent, no fee', 'rent', { ...month, rent: null }, { deviceOvertimeFee: null }],
  ['a fee waits for the hours', 'rent', { ...month, deviceWorkingHours: null }, {}],
  [
    'by the shift',
    'valuationWay',
    shift,
    { rent: null, deviceOvertimeFee: null, rentFloor: 0, valuationRuleType: 2 },
  ],
  [
    'by the month again, with a fee that was typed before the hours',
    'valuationWay',
    { ...month, deviceWorkingHours: null },
    { rent: null, rentFloor: null, valuationRuleType: null },
  ],
  ['a hammer', 'breakingHammer', { breakingHammer: true }, { breakingHammerNum: 1 }],
  ['no hammer', 'breakingHammer', { breakingHammer: false }, { breakingHammerNum: null }],
  ['days or months', 'leasingUnit', { leasingUnit: 2 }, { leasingDays: null, leasingMonths: null }],
  [
    "another owner's machine frees the designated one",
    'outsource',
    { outsource: 1, spuMapping: reserved(machine) },
    {
      preDeviceInstanceSN: null,
      spuMapping: reserved({ preDeviceInstanceId: null, preDeviceInstanceSN: null }),
    },
  ],
  ['a note', 'otherAccessories', month, {}],
])('%s', (_, name, values, changes) => {
  expect(changesAfter(name, values)).toEqual(changes)
})

it('the terms in a few words', () => {
  const wet: Terms = {
    valuationWay: 2,
    quoteTax: 1,
    deviceWorkingHours: 8,
    rent: 1200,
    leasingModel: 'WET_LEASE',
  }
  expect(
    tagsOf({ ...wet, breakingHammer: true, deviceShift: 1, outsource: 2, oldDeviceAcceptable: true }),
  ).toEqual(['带锤', '湿租', '台班', '8小时/台班', '1200元/台班(含税)', '双班'])
  expect(tagsOf({ ...month, quoteTax: 2, deviceShift: 0, outsource: 1, oldDeviceAcceptable: false })).toEqual(
    ['月租', '7小时/月', '4500元/月(不含税)', '单班', '外协', '不要旧机'],
  )
})

it('a new line takes any model, and comes back as it was left', () => {
  const start = startOfTerms(type, undefined, 'DRY_LEASE')
  expect(start).toMatchObject({ valuationWay: 1, rentFloor: null, outsource: 2, quoteTax: 1, num: 1 })

  const line = lineOfTerms({ ...start, quoteTax: 2, rent: 28000, deviceWorkingHours: 260, operatorNum: 2 })
  expect(line).toMatchObject({
    spuId: 9,
    monthPrice: 28000,
    taxMonthPrice: null,
    spuMapping: { selectSpuType: 1, mappings: [{ skuList: [{ skuId: 911, skuName: 'XE215D' }] }] },
  })
  const again = startOfTerms(undefined, line, 'WET_LEASE')
  expect(again).toMatchObject({
    rent: 28000,
    deviceWorkingHours: 260,
    operatorNum: 2,
    leasingModel: 'WET_LEASE',
  })
  // An order brings the terms as a record, an older line none at all.
  const extInfo = JSON.parse(line.extInfo ?? '') as never
  expect(startOfTerms(undefined, { ...line, extInfo })).toMatchObject({
    leasingModel: 'DRY_LEASE',
    operatorNum: 2,
  })
  expect(startOfTerms(undefined, { num: 4, extInfo: '{' })).toMatchObject({ num: 4, valuationWay: null })
})

const rentFloors = termFields({}).filter((field) => 'name' in field && field.name === 'rentFloor')
it.each([
  [null, true],
  ['1', true],
  ['100', true],
  ['0', '请正确输入'],
  ['101', '请正确输入'],
  ['05', '请正确输入'],
  ['12.5', '请正确输入'],
])('a minimum rent of %s%%', (value, answer) => {
  const [byMonth] = rentFloors as { rules: ((checked: { value: unknown }) => unknown)[] }[]
  expect(byMonth?.rules[0]?.({ value })).toBe(answer)
})

it('what the server locks and demands, and what a dry lease offers', () => {
  const line: ExcavatorLine = {
    unEditableFields: ['entryDate', 'monthPrice'],
    requiredFields: ['deviceShift'],
  }
  const fields = termFields({ ...line, leasingModel: 'DRY_LEASE' })
  const named = (name: string) => fields.filter((field) => 'name' in field && field.name === name)
  expect(named('entryDate')).toMatchObject([{ disabled: true }])
  expect(named('deviceShift')).toMatchObject([{ required: true }])
  expect(named('rent').filter((field) => 'disabled' in field)).toHaveLength(1)
  expect(named('valuationWay')).toMatchObject([{ options: [{ label: '月租', value: 1 }] }])
})
