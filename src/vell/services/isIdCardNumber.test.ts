import { isIdCardNumber } from './isIdCardNumber'

test.each([
  ['420107198805120014', true],
  ['42010719880512001X', true],
  ['42010719880512001x', true],
  ['420107880512001', true],
  ['420106750000231', true], // months and days of old numbers may be 00
  [' 420107198805120014', false],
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
