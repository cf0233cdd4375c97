import type { BusinessRecord } from '@/services/apis/types'
import { asOffered } from './loadForm'
import { recordOf, valuesOf } from './values'

const record: BusinessRecord = {
  id: 9,
  leasingModel: 'WET_LEASE',
  devices: [{ spuId: 1 }],
  settlementTerm: { taxRate: 0, invoiceType: null },
  sign: { storeSignSubjectId: 4 },
  extInfo: '{"projectContents":["土方"],"id":10,"devices":"none"}',
}

test('blocks and further answers are one form, and the record again', () => {
  const values = valuesOf(record, { taxRate: 13, logisticsMethods: 1 })
  expect(values).toMatchObject({
    id: 9,
    devices: [{ spuId: 1 }],
    taxRate: 0,
    invoiceType: 'SPECIAL_INVOICE',
    logisticsMethods: 1,
    storeSignSubjectId: 4,
    projectContents: ['土方'],
  })
  const sent = recordOf({ ...values, settlementPeriod: undefined })
  expect(sent).toMatchObject({
    id: 9,
    settlementTerm: { taxRate: 0, settlementPeriod: null },
    sign: { storeSignSubjectId: 4 },
    extInfo: '{"projectContents":["土方"]}',
  })
})

test.each([['{broken'], ['[1]'], ['null'], ['7'], [{ specialContents: '夜间施工' }]])(
  'further answers may be anything (%s)',
  (extInfo) => {
    const odd = { id: 9, extInfo, devices: 'x', settlementTerm: 'x', sign: null } as unknown as BusinessRecord
    expect(recordOf(valuesOf(odd))).toMatchObject({ id: 9, devices: [], entryDate: null })
  },
)

test.each([
  ['12.', '12.'],
  [0, 0],
  ['abc', null],
  ['-1', null],
  [undefined, null],
])('a freight of %s is sent as %s', (logisticFee, sent) => {
  expect(recordOf({ logisticFee }).logisticFee).toBe(sent)
})

test('the machines are awaited when the first one is', () => {
  const days = ['2026-03-09 08:00:00', null, 'soon', '2026-03-02', '2026-11-01']
  const devices = days.map((entryDate, spuId) => ({ spuId, entryDate }))
  expect(recordOf({ devices }).entryDate).toBe('2026-03-02')
})

test('codes of another type are those that the form offers', () => {
  const sent = { settlementDayType: '2', salesBdId: '5', deviceWearingParts: ['斗齿'] } as unknown as object
  const fields = [
    { name: 'settlementDayType', options: [{ value: 1 }, { value: 2 }] },
    { name: 'salesBdId', valueKey: 'id' },
  ]
  const configs = { salesBdId: { options: [{ id: 5 }] } }
  expect(asOffered(sent, fields, configs)).toEqual({
    settlementDayType: 2,
    salesBdId: 5,
    deviceWearingParts: ['斗齿'],
  })
})
