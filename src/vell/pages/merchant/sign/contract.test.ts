import { filledFor } from './contract'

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
