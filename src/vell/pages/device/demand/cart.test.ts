import type { DemandLine } from '@/services/apis/types'
import { typeOf, wanted, withLine, withTerms } from './cart'
import type { Cart, TermsAnswer } from './cart'

const tree = [
  { id: 1, name: '高空设备', subNode: [{ id: 2, name: '剪叉车', subNode: [{ id: 3, name: '10米' }] }] },
]

it('a line belongs to the category of its machine, and goes when none is wanted', () => {
  const cart = withLine({}, { spuId: '3', num: 2 }, tree)
  expect(cart).toEqual({ 3: { spuId: '3', num: 2, categoryId: 2, categoryName: '剪叉车' } })
  const edited = withLine({ 3: { ...cart[3], categoryId: 9, id: 'line-1' } }, { spuId: 3, num: 5 }, tree)
  expect(edited[3]).toMatchObject({ num: 5, categoryId: 9, id: 'line-1' })
  expect(withLine(edited, { spuId: 3, num: 0 }, tree)).toEqual({})
})

it('a machine that is no longer offered stays under its own number, with the models that its line knows', () => {
  const gone: DemandLine = {
    id: 'line-1',
    spuId: 44,
    spuName: '旧机型',
    spuMapping: { allMappings: [{ spuMappingId: 5, spuMappingName: 'A5' }] },
  }
  expect(typeOf(tree, gone)).toEqual({ id: 44, name: '旧机型', subNode: [{ id: 5, name: 'A5' }] })
  expect(typeOf(null, {})).toEqual({ subNode: [] })
})

const a = { spuId: 3, entryDate: '2026-01-01', num: 1 }
const b = { ...a, entryDate: '2026-02-01' }
const keyOf = (line: object) => JSON.stringify(line)

it.each<[string, Cart, TermsAnswer, [string, number][]]>([
  [
    'new terms are a line of their own',
    { [keyOf(a)]: a },
    { value: b },
    [
      [keyOf(a), 1],
      [keyOf(b), 1],
    ],
  ],
  ['the same terms count up', { [keyOf(a)]: { ...a, num: 4 } }, { value: a }, [[keyOf(a), 5]]],
  ['an edited line moves', { [keyOf(a)]: a }, { value: b, index: keyOf(a) }, [[keyOf(b), 1]]],
  ['an unchanged line stays', { [keyOf(a)]: a }, { value: a, index: keyOf(a) }, [[keyOf(a), 1]]],
  [
    'a line that became like another takes its place',
    { [keyOf(a)]: a, [keyOf(b)]: { ...b, num: 7 } },
    { value: b, index: keyOf(a) },
    [[keyOf(b), 1]],
  ],
])('%s', (_, cart, answer, counts) => {
  const result = withTerms(cart, answer)
  expect(Object.entries(result).map(([key, { num }]) => [key, num])).toEqual(counts)
})

it('lines whose number was emptied do not go back', () => {
  expect(Object.keys(wanted({ 1: { num: null }, 2: { num: 2 }, 3: {} }))).toEqual(['2'])
})
