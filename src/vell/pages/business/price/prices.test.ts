import { priceless, withPrice } from './prices'

it('changes an item wherever it stands, and one without a code alone', () => {
  const fence = { refitItemCode: 'F', interiorWarehouseRefitPrice: '1' }
  const [nameless, other] = [{ refitItemFullName: '喷漆' }, { refitItemFullName: '加固' }]
  const types = [{ refitList: [fence, nameless, other] }, { refitList: [{ ...fence }] }]
  const pricesAfter = (item: object) =>
    withPrice(types, item, '9').map(({ refitList }) =>
      refitList.map(({ interiorWarehouseRefitPrice }) => interiorWarehouseRefitPrice),
    )
  expect(pricesAfter(fence)).toEqual([['9', undefined, undefined], ['9']])
  expect(pricesAfter(nameless)).toEqual([['1', '9', undefined], ['1']])
})

it.each(['', '.', '1,5', '-50', null, '0', '12.5', '12.', '.5'])('a price of %j', (price) => {
  const item = { refitItemFullName: '喷漆', interiorWarehouseRefitPrice: price }
  const isMissing = ['', '.', '1,5', '-50'].includes(price ?? '0')
  expect(priceless([{ refitList: [item] }])).toBe(isMissing ? item : undefined)
})
