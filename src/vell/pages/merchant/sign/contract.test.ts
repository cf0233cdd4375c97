import { filledFor, isIdCardNumber } from './contract'

test.each([
  ['420107198805120014', true],
  ['42010719880512001X', true],
  ['42010719880512001x', true],
  ['420107880512001', true],
  ['420107198813120014', false],
  ['420107198805320014', false],
  ['020107198805120014', false],
  ['42010719880512001', false],
  ['4201071988051200145', false],
  ['420107198805120014\n', false],
  [null, false],
])('%j is the number of an identity card: %s', (text, isOne) => {
  expect(isIdCardNumber(text)).toBe(isOne)
})

test('the user is the legal person or the operator, and nothing of him stays with the other one', () => {
  const contract = { loginUserName: '邓立信', loginUserCardNum: '420107198805120014' }
  expect(filledFor(1, contract, '13800000061')).toEqual({
    legalPersonPhone: '13800000061',
    identityPhone: '',
    legalPersonIdNumber: '420107198805120014',
  })
  expect(filledFor(2, contract, '13800000061')).toEqual({
    legalPersonPhone: '',
    identityPhone: '13800000061',
    identityName: '邓立信',
    identityCardId: '420107198805120014',
  })
})
