import { isFoundIn, isPhoneNumber, typedNumber, typedTel } from './phoneNumber'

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

test.each([
  ['', '420106 19750815 2319', '420106197508152319'],
  ['420106197508152319', '4201061975081523191', '420106197508152319'],
  ['', '420106 19750815 231X', '42010619750815231X'],
])('of an identity card %s becomes by %j: %s', (before, typed, number) =>
  expect(typedNumber(before, typed, 18)).toBe(number),
)

test.each([
  ['136 1234 5678', true],
  ['+86 136-1234', true],
  ['1234 5', true],
  ['王 强', false],
  ['-', false],
  ['', true],
])('who searches for %j finds the customer: %p', (search, isFound) =>
  expect(isFoundIn(['王强', '13612345678', undefined], search)).toBe(isFound),
)
