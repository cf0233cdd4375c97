import { valueIn, valuesIn } from './chosen'
import type { Choice } from './types'

type Row = { id: string | number; name?: string }

test.each<[string, Choice<Row> | undefined, unknown[] | undefined]>([
  ['several', { data: [[{ id: 7 }], [{ id: '8' }]], label: '选中2项' }, [7, '8']],
  ['the lowest of a path', { data: [[{ id: 42 }, { id: 4201 }]] }, [4201]],
  ['"all"', { data: [], label: null, value: {} }, undefined],
  ['what the bar started with', { value: 'WAIT_SIGN' }, ['WAIT_SIGN']],
  ['0', { value: 0 }, [0]],
  ['nothing', undefined, undefined],
])('reads for a query: %s', (_, choice, values) => {
  expect(valuesIn(choice, 'id')).toEqual(values)
  expect(valueIn(choice, 'id')).toBe(values?.at(-1))
})
