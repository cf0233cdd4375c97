import type { Endpoint } from '@/services/request/endpoint'

import { Apis } from './index'

function endpointsOf(node: object, path = ''): [key: string, endpoint: Endpoint][] {
  return Object.entries(node).flatMap(([name, member]) => (typeof member === 'function' ? [[path + name, member as Endpoint]] : endpointsOf(member, `${path}${name}.`)))
}

const endpoints = endpointsOf(Apis)

const services = [
  'tolmere',
  'h-tolmere',
  'h-zarvex',
  'h-ombrith',
  'third-party',
  'h-workflow',
  'g-config-center',
  'h-velkor',
  'zarvex',
  'iam',
  'server',
  'notice',
  'config',
  'h-passport',
  'h-crm',
]

it('addresses only services that the platform has, by their first or second version', () => {
  const strays = endpoints.filter(([, { url }]) => {
    const [, service = ''] = url.match(/^\/([\w-]+)\/v[12]\/[\w-]+(\/[\w-]+)+$/) ?? []
    return !services.includes(service)
  })
  expect(strays.map(([key]) => key)).toEqual([])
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
