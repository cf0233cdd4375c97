import type { StaffUser } from './orderTab'
import { staffTabs } from './staffTabs'

const tabsOf = (user: Partial<StaffUser>, ...rights: string[]) =>
  staffTabs({
    isExcavatorAccount: false,
    isMerchantIdentity: false,
    can: (code) => rights.includes(code),
    ...user,
  }).map(({ label }) => label)

test.each<[string, Partial<StaffUser>, string[], string]>([
  ['nobody in particular', {}, [], '首页 我的'],
  ['a manager', { isMerchantIdentity: true }, ['ORDER', 'CRM', 'DEVICE'], '待办 订单 工作台 设备 我的'],
  ['an excavator account', { isExcavatorAccount: true }, ['ORDER', 'DEVICE'], '首页 设备 我的'],
  ['its repairer', { isExcavatorAccount: true }, ['ORDER', 'REPAIRE_TAB'], '首页 订单 我的'],
  ['a repairer who also holds the orders', {}, ['ORDER', 'REPAIRE_TAB'], '首页 订单 我的'],
])('%s gets only his tabs', (_who, user, rights, tabs) => {
  expect(tabsOf(user, ...rights).join(' ')).toBe(tabs)
})

test('the order tab shows what the identity works on, and repairs to whoever sees no orders', () => {
  const screenOf = (identity: StaffUser['identity'], ...rights: string[]) =>
    staffTabs({
      identity,
      isExcavatorAccount: false,
      isMerchantIdentity: false,
      can: (code) => rights.includes(code),
    })[1]?.Screen
  const repairs = screenOf('MERCHANT', 'REPAIRE_TAB')
  expect(repairs).toBe(screenOf('OPERATOR', 'ORDER', 'REPAIRE_TAB'))
  expect(screenOf('MERCHANT', 'ORDER', 'REPAIRE_TAB')).toBe(screenOf('MERCHANT', 'ORDER'))
  const excavatorRepairs = staffTabs({
    isExcavatorAccount: true,
    isMerchantIdentity: false,
    can: (code) => code === 'REPAIRE_TAB',
  })[1]?.Screen
  const others = [
    excavatorRepairs,
    screenOf('MERCHANT', 'ORDER'),
    screenOf('LOGISTICS_PROVIDER', 'ORDER'),
    screenOf('OPERATOR', 'ORDER'),
  ]
  expect(new Set([repairs, ...others]).size).toBe(5)
})
