import type { Endpoint } from '@/services/request/endpoint'

import { Apis } from './index'

function endpointsOf(node: object, path = ''): [key: string, endpoint: Endpoint][] {
  return Object.entries(node).flatMap(([name, member]) => (typeof member === 'function' ? [[path + name, member as Endpoint]] : endpointsOf(member, `${path}${name}.`)))
}

const endpoints = endpointsOf(Apis)

function count(keyOf: (endpoint: Endpoint) => string | undefined) {
  const counts: Record<string, number> = {}
  for (const [, endpoint] of endpoints) {
    const key = keyOf(endpoint)
    if (key) counts[key] = (counts[key] ?? 0) + 1
  }
  return counts
}

it('holds every endpoint once, with its method and options', () => {
  expect(endpoints).toHaveLength(520)
  expect(Object.keys(Apis)).toHaveLength(33)
  expect(count((endpoint) => endpoint.method)).toEqual({ get: 263, post: 235, put: 21, delete: 1 })
  expect(count((endpoint) => Object.keys(endpoint.options).join())).toEqual({ showLoading: 57, ignoreToken: 5 })
})

it('addresses only services that the gateway knows', () => {
  expect(count((endpoint) => endpoint.url.match(/^\/([\w-]+)\/v[12]\/[\w-]+(\/[\w-]+)+$/)?.[1])).toEqual({
    tolmere: 320,
    'h-tolmere': 65,
    'h-zarvex': 58,
    'h-ombrith': 52,
    'third-party': 10,
    'h-workflow': 3,
    'g-config-center': 2,
    'h-velkor': 2,
    zarvex: 2,
    iam: 1,
    server: 1,
    notice: 1,
    config: 1,
    'h-passport': 1,
    'h-crm': 1,
  })
})

it('repeats a path only where two keys mean the same endpoint', () => {
  const keysOf = new Map<string, string[]>()
  for (const [key, { url }] of endpoints) keysOf.set(url, [...(keysOf.get(url) ?? []), key])
  const shared = [...keysOf.values()].filter((keys) => keys.length > 1)
  expect(shared).toEqual([
    ['business.businessApproval', 'business.approve'],
    ['customer.getAuthorizerList', 'leagueOrder.authorizerList'],
    ['customer.getEnteroriseBusinessLicenceInfo', 'enterprise.getCustomerIndentityCardInfo'],
    ['delivery.enter.detail', 'transport.detailForDriver'],
    ['device.getDeviceLocationDictionary', 'device.getDeviceLocationList'],
    ['order.transport.tabCount', 'transport.statistics'],
    ['order.stock.scan', 'qrCode.scan'],
  ])
})

it('asks for login codes without a token', () => {
  const withoutToken = endpoints.filter(([, { options }]) => options.ignoreToken).map(([key]) => key)
  expect(withoutToken).toEqual(['user.loginByCode', 'user.getImageCode', 'user.getCaptchaCode', 'user.getCaptchaCodeOnly', 'user.sendCaptchaCode'])
})

it('keeps apart what looks alike', () => {
  expect({ ...Apis.qrCode.scan }).toMatchObject({ method: 'get', options: { showLoading: true } })
  expect({ ...Apis.order.stock.scan }).toMatchObject({ method: 'post', options: {} })
  expect(Apis.excavator.enter.list.method).toBe('post')
  expect(Apis.excavator.exit.list.method).toBe('get')
  expect(Apis.device.downShelves.method).toBe('post')
  expect(Apis.device.upShelves.method).toBe('get')
  expect(Apis.merchant.manage.detail.method).toBe('post')
  expect(Apis.lead.delete.method).toBe('get')
})
