import { objectOf } from './fields'

const site = { id: '7', projectName: '光谷广场项目', areaAddress: { lat: 30, lng: 114 } }

it('tells of a site only while the purpose asks for one', () => {
  const party = { objectType: 'PROJECT', objectInstance: '7' } as const
  const helped = objectOf({ ...party, categoryCode: 'SALES_OPERATIONS_ASSISTANCE' }, { project: site })
  expect(helped).toEqual({
    visitObjectType: 'PROJECT',
    visitObjectId: '7',
    visitObjectName: '光谷广场项目',
    visitAddress: site.areaAddress,
  })
  const taught = objectOf({ ...party, categoryCode: 'COACHING' }, { project: site })
  expect(taught).toEqual({ visitObjectType: 'CUSTOMER', visitAddress: null })
})
