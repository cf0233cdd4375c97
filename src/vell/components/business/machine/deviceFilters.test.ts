/*
 * Checks both directions of the device filters: from the server's choices to filter settings, and
 * from the user's selection back to a search. Both sides use the number of a type as the key.
 */
import { filtersOf, searchMapOf } from './deviceFilters'

const option = (typeName: string, typeValueId: string) => ({
  typeName,
  typeValueId,
  typeValueName: typeValueId,
})
const [lifts, one, other] = [option('品类', '31'), option('型号', '41'), option('型号', '42')]

it('offers a filter for each type that has choices, but none for warehouses', () => {
  const filters = filtersOf({ 1: [option('仓库', '11')], 2: [lifts], 3: [], 4: [one, other] })
  // Type 1 has a choice but is not offered, and type 3 is dropped for having none.
  expect(Object.entries(filters).map(([key, { name, multiple }]) => [key, name, multiple])).toEqual([
    ['CATEGORY', '品类', false],
    ['MODEL', '型号', true],
  ])
  expect(filtersOf(null)).toEqual({})
})

it('asks for the chosen ids under the number of their type, and leaves out what was cleared', () =>
  expect(
    searchMapOf({
      CATEGORY: { data: [[lifts]] },
      GOODS: { data: [], label: null },
      MODEL: { data: [[one], [other]] },
    }),
  ).toEqual({ 2: ['31'], 4: ['41', '42'] }))
