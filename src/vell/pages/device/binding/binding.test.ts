import { bindingOf, isComplete, withNumber } from './binding'

const scanned = {
  qrcode: { qrcodeNo: 'QR20001' },
  warehouses: [{ id: '1' }, { id: '2' }],
  images: [{ url: 'plate.jpg' }],
}

test.each([
  ['a label without a machine', {}, undefined, '1', false],
  ['the machine’s own warehouse', { boundData: { id: '9', warehouseId: '2' } }, '9', '2', true],
  ['the nearest, where the machine’s is not known', { boundData: { id: '9' } }, '9', '1', true],
  ['the picked machine’s', { picked: { deviceInstanceId: '8', warehouseId: '3' } }, '8', '3', true],
  ['a picked machine without a warehouse', { picked: { deviceInstanceId: '8' } }, '8', undefined, false],
])('a label is bound in %s', (_, given, deviceInstanceId, warehouseId, complete) => {
  const form = bindingOf({ ...scanned, ...given })
  expect(form).toMatchObject({ deviceInstanceId, warehouseId })
  expect(isComplete(form)).toBe(complete)
  expect(isComplete({ ...form, images: [] })).toBe(false)
})

test('a machine is found by either of its numbers, in small letters too', () => {
  const rows = [{ selfNo: 'jc01' }, { extra: { factoryNo: 'AJC7' } }, { selfNo: 'W1', factoryNo: 'B2' }, {}]
  expect(withNumber(rows, 'jc')).toEqual(rows.slice(0, 2))
  expect(withNumber(rows, '')).toEqual(rows.slice(0, 3))
})
