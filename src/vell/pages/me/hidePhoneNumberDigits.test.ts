import { hidePhoneNumberDigits } from './hidePhoneNumberDigits'

test.each<[string, [number, number, number] | undefined, string]>([
  ['13800000001', undefined, '138****0001'],
  ['13800000001', [3, 5, 3], '138****001'],
  ['1380000000', undefined, '1380000000'],
  ['138000000011', undefined, '138000000011'],
  ['+8613800000001', undefined, '+8613800000001'],
  ['138 0000 0001', undefined, '138 0000 0001'],
  ['１３８００００００００１', undefined, '１３８００００００００１'],
  ['13800000001\n', undefined, '13800000001\n'],
  ['', undefined, ''],
])('%s with %s shows as %s', (phone, lengths, shown) => {
  expect(hidePhoneNumberDigits(phone, lengths)).toBe(shown)
})
