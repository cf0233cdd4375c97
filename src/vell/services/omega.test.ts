import { setProgram } from '@/phone/program'
import { envConfig } from './environments'
import { Farm } from './farm'
import { omega, patientOmega } from './omega'

const plant = jest.spyOn(Farm, 'plant').mockImplementation(() => undefined)
afterEach(() => plant.mockClear())

test.each([
  ['/business/detail', '/business/detail', '商机-详情'],
  ['/business/detail@excavator', '/business/detail@excavator', '商机-详情'],
  ['/service-charge/list', '/service-charge/list', '服务费账单-列表'],
  ['/enter-notice/sign-detail', '/enter-notice/sign-detail', '进场-签约详情'],
  ['/lease-order/detail', '/lease-order/detail', '订单-详情'],
  ['/league/order/123?id=5', '/league/order/', '联营-订单'],
  ['/constructor/valueOf', '/constructor/valueOf', ''],
])('the page %s is reported as %s, %s', (path, page, pageName) => {
  omega.onPageStart(path)
  expect(plant).toHaveBeenCalledWith(
    expect.objectContaining({
      key: 'app_route_navigation_change',
      params: expect.objectContaining({ page, pageName }),
    }),
  )
})

test('events reach the SDK once it runs, and only from the production build', async () => {
  const sdk = { initSDK: async () => undefined, onEventWithMap: jest.fn() }
  setProgram('analyticsSdk', sdk)
  const { env } = envConfig
  Object.assign(envConfig, { env: 'prod' })
  omega.onEvent('too_early')
  patientOmega.onEvent('kept')
  omega.init('')
  patientOmega.init('')
  await Promise.resolve()
  omega.onEvent('rizad_home_sw', { tab: 1 })
  Object.assign(envConfig, { env })
  omega.onEvent('not_prod')
  expect(sdk.onEventWithMap.mock.calls).toEqual([
    ['kept', { platform: 'ios' }],
    ['rizad_home_sw', { tab: 1 }],
  ])
  expect(plant).toHaveBeenCalledTimes(5)
})
