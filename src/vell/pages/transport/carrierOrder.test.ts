import { freightText, isFreight, sentOrder, usableEstimate } from './carrierOrder'

test.each([
  ['0', true],
  ['12345678.99', true],
  ['123456789', false],
  ['1.234', false],
  ['1.', false],
  ['.5', false],
  ['-1', false],
  ['', false],
])('%j as a freight: %s', (text, isValid) => expect(isFreight(text)).toBe(isValid))

test.each([
  [380, '380'],
  ['412.3', '412.3'],
  [412.305, '412.31'],
  [100.004, '100'],
  [null, '0'],
])('an estimate of %s can be submitted as it stands', (freight, text) => {
  expect(freightText(freight)).toBe(text)
  expect(isFreight(freightText(freight))).toBe(true)
})

const draft = {
  loadingInfo: {
    contacts: '王海涛',
    loadingTime: '2026-03-08 08:00:00',
    loadingAddress: { address: '庙山大道' },
  },
  unloadingInfo: { phone: '13800000001', unloadingTime: '2026-03-08 10:00:00' },
}

test('times that were moved go along, the others as they were proposed', () => {
  const values = { company: { id: 1006 }, freight: '380', unloadingTime: '2026-03-08 09:00:00' }
  expect(
    sentOrder({ draft, values, estimate: usableEstimate({ freight: 1, strategies: [] }) }),
  ).toMatchObject({
    logisticsCompanyId: 1006,
    estimateFreight: 0,
    estimatePickTime: '2026-03-08 08:00:00',
    estimateArriveTime: '2026-03-08 09:00:00',
    pickAddress: { address: '庙山大道', addressType: 'SENDER', userName: '王海涛' },
    arriveAddress: { addressType: 'RECEIVER', phone: '13800000001' },
  })
})
