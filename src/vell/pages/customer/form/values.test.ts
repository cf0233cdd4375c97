import { bodyOf, modeOf, offered, valuesOf } from './values'

const front = { url: 'front.jpg', type: 'FRONT' }
const back = { url: 'back.jpg', type: 'BACK' }
const record = {
  id: 7,
  name: '王强',
  idCardNo: '420106197508152319',
  keyCustomer: 0,
  creditRating: 'B',
  merchantCustomerFileVOList: [back, front],
}
const staff = [{ id: '31', name: '李晓彤' }]
const owner = { storeId: 1, merchantId: 2 }

test.each([
  [{}, 'add'],
  [{ id: undefined, name: undefined }, 'add'],
  [{ name: '王强' }, 'copy'],
  [{ id: 0 }, 'edit'],
])('%j opens the form to %s', (params, mode) => {
  expect(modeOf(params)).toBe(mode)
})

test('a record comes back whole, with both sides of the card and what was changed', () => {
  const values = valuesOf({ record, staff, salesBdId: 31 })
  expect(values).toMatchObject({ keyCustomer: null, salesBdId: '31' })
  expect(bodyOf({ ...values, keyCustomer: 1 }, owner)).toEqual({
    ...record,
    ...owner,
    keyCustomer: 1,
    salesBdId: '31',
    frontIdentityCardUrl: front,
    backIdentityCardUrl: back,
  })
})

test('what was emptied is told, a photo too; what was never there is not', () => {
  const photos = { idCardFront: [], idCardBack: [] }
  const change = { generalContractor: undefined, idCard: { photos } }
  expect(bodyOf({ ...record, ...change }, owner)).toMatchObject({
    generalContractor: null,
    frontIdentityCardUrl: null,
    backIdentityCardUrl: null,
  })
  expect(bodyOf({ name: '王强', idCard: { photos } }, owner)).not.toHaveProperty('frontIdentityCardUrl')
})

test('a card that was taken out leaves neither number nor photos behind', () => {
  const body = bodyOf({ ...record, idCard: { customerName: '王强' } }, owner)
  expect(body).toMatchObject({ name: '王强', idCardNo: '', frontIdentityCardUrl: null })
  expect(body).toMatchObject({ merchantCustomerFileVOList: [] })
  expect(body).not.toHaveProperty('idCard')
})

test('a new photo takes the place of the old one', () => {
  const photos = { idCardFront: [{ url: 'new.jpg' }], idCardBack: [back] }
  const licence = { url: 'licence.jpg', type: 'LICENCE' }
  const files = [...record.merchantCustomerFileVOList, licence]
  expect(bodyOf({ ...record, merchantCustomerFileVOList: files, idCard: { photos } }, owner)).toMatchObject({
    frontIdentityCardUrl: { url: 'new.jpg' },
    merchantCustomerFileVOList: [back, licence],
  })
})

test('a choice that is offered no more still has its name', () => {
  const items = [{ code: 'VISIT', name: '地推拜访' }]
  expect(offered(items, 'FAIR', '展会')).toContainEqual({ code: 'FAIR', name: '展会' })
  expect(offered(items, 'VISIT', '地推拜访')).toEqual(items)
})
