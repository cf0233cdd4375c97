import { isPhoneNumber, typedTel } from './phoneNumber'

test.each([
  ['', '+86 139 0000 0013', '13900000013'],
  ['', '\u202d0086-139-0000-0013\u202c', '13900000013'],
  ['1380002', '1380002+86 139 0000 0013', '13900000013'],
  ['+8', '+86', ''],
  ['139', '139 ', '139'],
  ['13900000013', '139000000135', '13900000013'],
  ['13900000013', '139500000013', '13900000013'],
  ['13900000013', '1390000001', '1390000001'],
  ['1390', '139a', '139a'], // whoever asks for the number says what is wrong
])('%s becomes by %j: %s', (before, typed, tel) => expect(typedTel(before, typed, 11)).toBe(tel))

test.each([
  ['13800000001', true],
  ['23800000001', false],
  ['138000000011', false],
  [null, false],
])('%s is a phone number: %p', (text, isOne) => expect(isPhoneNumber(text)).toBe(isOne))
