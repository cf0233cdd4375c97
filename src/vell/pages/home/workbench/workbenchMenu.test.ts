import type { PermissionNode } from '@/services/apis/types'
import { targetOf, workbenchMenu } from './workbenchMenu'

const leaves = (...codes: string[]): PermissionNode[] => codes.map((permissionCode) => ({ permissionCode }))

const tree = (...groups: [string, ...string[]][]): PermissionNode[] => [
  { permissionCode: 'ORDER', children: leaves('CRM_ORDER') },
  {
    permissionCode: 'CRM',
    children: groups.map(([permissionCode, ...codes]) => ({ permissionCode, children: leaves(...codes) })),
  },
]

const namesOf = (permissions: unknown) =>
  workbenchMenu(permissions as PermissionNode[]).map(
    ({ title, entries }) => `${title}: ${entries.map(({ name }) => name).join(' ')}`,
  )

test.each<[string, unknown, string[]]>([
  ['no tree', undefined, []],
  ['no "CRM" in it', leaves('ORDER'), []],
  ['"CRM" without children', leaves('CRM'), []],
  [
    'codes that the app does not know',
    tree(['CRM_NEW_GROUP', 'CRM_ORDER'], ['CRM_PERFORMANCE', 'CRM_NEW', 'toString', 'CRM_EXIT', 'CRM_ENTER']),
    ['履约管理: 退场 进场'],
  ],
  [
    'an entry and its successor',
    tree([
      'CRM_MARKETING',
      'CRM_MARKETING_LEAD_BD',
      'CRM_MARKETING_BUSINESS',
      'CRM_BUSINESS',
      'CRM_MARKETING_LEAD_BD_NEW',
    ]),
    ['营销管理: 意向管理 跑动管理'],
  ],
  [
    'a successor alone',
    tree(['CRM_MARKETING', 'CRM_MARKETING_CUSTOMER', 'CRM_BUSINESS', 'CRM_ORDER']),
    ['营销管理: 客户管理 意向管理 订单管理'],
  ],
  [
    'empty places',
    [null, { permissionCode: 'CRM', children: [null, { permissionCode: 'CRM_MARKETING', children: null }] }],
    ['营销管理: '],
  ],
])('the menu of a tree with %s', (_name, permissions, cards) => {
  expect(namesOf(permissions)).toEqual(cards)
})

test.each([
  ['CRM_TRANSFER', ['TRANSFER_ADD'], ['/device-transfer/form']],
  ['CRM_TRANSFER', [], ['/device-transfer/list']],
  ['CRM_INBOUND', [], undefined],
  ['MODULE_MANAGE', [], ['/single-webview', { uri: '/v2/pages/module/manage?merchantId=7&storeId=8' }]],
  ['CRM_SUSPENSION', [], ['/single-webview', { uri: '/v2/pages/suspension/list?bizGroup=1&bizType=6' }]],
])('%s with the rights %p leads to %p', (code, rights: string[], target) => {
  const [card] = workbenchMenu(tree(['CRM_PERFORMANCE', code]))
  const userExtra = { merchantId: 7, storeId: 8, bizGroupCode: 1, bizTypeCode: 6 }
  const user = { userExtra, can: (right: string) => rights.includes(right) }
  expect(card?.entries.map((entry) => targetOf(entry, user))).toEqual([target])
})
