import { hidePhoneNumberDigits, maskedPhone, maskLongNumber, phoneUtil, stringFormat } from './masking'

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

test.each([
  [hidePhoneNumberDigits, 13800000001, '138****0001'],
  [phoneUtil.mask, '13812345678', '138****5678'],
  [phoneUtil.mask, '123456', '123456'],
  [phoneUtil.mask, '', ''],
  [stringFormat.phoneEncrypt, 'abcde', 'abc****bcde'],
  [stringFormat.phoneEncrypt, '1234', '1234'],
  [stringFormat.idNumberEncrypt, '420106199001011234', '420106********1234'],
  [stringFormat.idNumberEncrypt, null, null],
  [maskedPhone, '13800000001', '138****0001'],
  [maskedPhone, '02787654', '02787654'],
  [maskedPhone, null, ''],
  [maskLongNumber, '总机057187654321', '总机057****4321'],
] as [(value: unknown) => unknown, unknown, unknown][])('%p of %p is %p', (mask, value, expected) => {
  expect(mask(value)).toBe(expected)
})
