import type { UserExtra } from '@/services/apis/types'
import { chooseRoot } from './chooseRoot'

const user = { token: 't', userInfo: { id: 1 }, isMerchantIdentity: true }

it.each<[string, Partial<typeof user>, UserExtra | null]>([
  ['waiting', { token: '' }, {}],
  ['waiting', { userInfo: {} as { id: number } }, {}],
  ['staff', { isMerchantIdentity: false }, { enableStatus: 1 }],
  ['accountException', {}, { enableStatus: 1, settleInStatus: 4 }],
  ['merchant', {}, { settleInStatus: 4 }],
  ['guide', {}, { settleInStatus: 2 }],
  ['guide', {}, {}],
  ['guide', {}, null],
])('%s for %j with %j', (root, account, userExtra) =>
  expect(chooseRoot({ ...user, ...account, userExtra })).toBe(root),
)
