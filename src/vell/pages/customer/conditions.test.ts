import { choiceOf, conditionsIn, criteriaOf } from './conditions'

test('choices go out as lists under the server’s names; what was emptied does not', () => {
  const filters = {
    keyword: { value: '王' },
    keyCustomer: { value: '1' },
    creditRating: { value: ['A', 'R'] },
    salesBdIds: { value: [] },
    source: { value: null },
    city: undefined,
  }
  expect(conditionsIn(filters)).toEqual([
    { parameterName: 'keyCustomer', parameterValues: ['1'] },
    { parameterName: 'creditRating', parameterValues: ['A', 'R'] },
  ])
})

test('conditions without a name to be sent under are left out', () => {
  const criteria = criteriaOf([
    { name: '评级' },
    { parameterName: 'creditRating', name: '评级', multiSelect: true },
  ])
  expect(criteria).toEqual({
    creditRating: expect.objectContaining({ name: '评级', multiple: true, options: [] }),
  })
})

test('a list that opens for somebody starts with him in the filter that offers him', () => {
  const conditions = [
    { parameterName: 'keyCustomer', optionalValues: [{ id: 1, name: '是' }] },
    { parameterName: 'salesBdIds', multiSelect: true, optionalValues: [{ id: 1, name: '李晓彤' }] },
  ]
  expect(choiceOf(conditions, [{ id: '1', name: '李晓彤' }])).toEqual({ salesBdIds: { value: [1] } })
  expect(choiceOf(undefined, [{ id: '1', name: '李晓彤' }])).toEqual({})
})
