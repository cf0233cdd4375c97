import { eventEmitter } from './events'
import { MapLinking } from './MapLinking'
import { overlayEvents, type MapChoice } from './overlays'

const mockInstalled = { schemes: [] as string[] }
jest.mock('@/phone/platform', () => ({ platform: 'android', isIOS: false }))
jest.mock('@/phone/links', () => ({
  canOpen: async (url: string) => mockInstalled.schemes.some((scheme) => url.startsWith(scheme)),
}))

let choice: MapChoice | undefined
eventEmitter.addListener(overlayEvents.mapChoice, (shown) => (choice = shown))

const site = { lat: 30.5, lng: '114.3', type: 'gcj02' }

test('without a map app their downloads are offered', async () => {
  await MapLinking.markLocation(site, '', '')
  expect(choice).toMatchObject({
    title: '选择地图',
    options: [
      ['下载高德地图', expect.any(String)],
      ['下载百度地图', expect.any(String)],
    ],
  })
})

test('the apps that are there get the place; a title cannot change the link', async () => {
  mockInstalled.schemes = ['androidamap:']
  await MapLinking.markLocation(site, '一号 工地&lat=0', '')
  expect(choice).toEqual({
    title: '打开导航地图',
    options: [
      [
        '使用高德地图打开',
        'androidamap://viewMap?sourceApplication=MapLinking&poiname=一号 工地%26lat=0&lat=30.5&lon=114.3&dev=0',
      ],
    ],
  })
})

test('a route may begin where the user stands', async () => {
  mockInstalled.schemes = ['androidamap:', 'bdapp:']
  await MapLinking.planRoute(undefined, { ...site, type: 'wgs84', title: '工地' }, 'drive')
  expect(choice?.options.map(([, url]) => url)).toEqual([
    'androidamap://route?sourceApplication=MapLinking&slat=&slon=&sname=&dlat=30.5&dlon=114.3&dname=工地&dev=1&m=0&t=2',
    'bdapp://map/direction?origin=&destination=30.5,114.3&mode=driving&coord_type=wgs84&src=MapLinking',
  ])
})
