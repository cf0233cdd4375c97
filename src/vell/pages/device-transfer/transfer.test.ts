import { plateRule } from '@/components/business/dispatch/vehicleRules'
import { limitText } from '@/components/business/machine/limitText'
import { stillOffered, toggled } from './assets'
import { emptyTransfer, feeRule, transferRecord } from './transfer'

test.each([
  [plateRule, '鄂A12345', true],
  [plateRule, '鄂AD12345', true],
  [plateRule, '鄂a12345', false],
  [plateRule, '鄂A1234', false],
  [feeRule, '99999', true],
  [feeRule, '0.5', true],
  [feeRule, '99999.01', false],
  [feeRule, '1.234', false],
  [feeRule, '-1', false],
  [feeRule, null, false],
])('%p takes "%s": %p', (rule, value, isTaken) => expect(rule({ value }) === true).toBe(isTaken))

test('the carrier is sent only where there is one', () => {
  const places = { transferOutAddress: { id: 1, name: '庙山仓' }, transferInAddress: { id: 2 } }
  const carried = {
    ...emptyTransfer,
    ...places,
    logisticsPlate: '鄂A12345',
    transferProperty: [{ id: 9, factoryNo: 'X9' }],
  }
  expect(transferRecord(carried)).toMatchObject({
    type: 1,
    logisticsPlate: '鄂A12345',
    transferOutId: 1,
    transferInId: 2,
    transferOutAddress: { name: '庙山仓' },
    transferDeviceInstanceIds: [9],
    transferDeviceInstanceFactoryNos: ['X9'],
  })
  expect(transferRecord({ ...carried, logistics: false })).not.toHaveProperty('logisticsPlate')
})

test('an earlier choice keeps its order, without what has gone meanwhile', () => {
  const [one, two, three] = [{ id: 1 }, { id: 2 }, { id: 3 }]
  expect(toggled(toggled([one, two], { id: '1' }), one)).toEqual([two, one])
  expect(
    stillOffered([three, { id: '1', outDistance: false }], [{ ...one, outDistance: true }, two]),
  ).toEqual([{ id: 1, outDistance: true }])
})

test.each([
  [undefined, '5公里'],
  [5000, '5公里'],
  [1500, '1公里'],
  [800, '800米'],
])('the limit %p reads %s', (metres, text) => expect(limitText(metres)).toBe(text))
