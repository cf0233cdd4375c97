import { canHandOver } from './canHandOver'

const franchise = { bizGroupCode: 1, bizTypeCode: 3 }

test.each([
  [franchise, ['700000000'], true],
  [{ bizGroupCode: '1', bizTypeCode: '3' }, [5, 100000000], true],
  [franchise, ['500000000'], false],
  [franchise, null, false],
  [{ ...franchise, bizTypeCode: 6 }, ['700000000'], false],
  [null, ['700000000'], false],
])('of a store %j a member with the roles %j hands customers on: %s', (store, roleIds, can) => {
  expect(canHandOver(store, { roleIds })).toBe(can)
})
