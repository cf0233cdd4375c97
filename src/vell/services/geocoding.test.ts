import { distance, validLatLng } from './geo'
import { addRegion, convertGeo2Address, convertPoi2Address, getPOI } from './geocoding'
import { store } from './store'

const fetched = jest.spyOn(globalThis, 'fetch')
const answer = (members: object) =>
  fetched.mockImplementation(async () => new Response(JSON.stringify(members)))

test('a place from a search becomes an address, a municipality named once', () => {
  const poi = {
    name: '人民广场',
    address: [],
    location: '121.475,31.228',
    pcode: '310000',
    pname: '上海市',
    cityname: '上海市',
    adcode: '310101',
    adname: '黄浦区',
  }
  expect(convertPoi2Address(poi)).toEqual({
    provinceName: '上海市',
    provinceCode: '310000',
    cityName: '上海市',
    cityCode: '310100',
    districtName: '黄浦区',
    districtCode: '310101',
    address: '',
    addressTitle: '人民广场',
    lng: '121.475',
    lat: '31.228',
    fullAddress: '上海市黄浦区人民广场',
  })
  expect(convertPoi2Address()).toMatchObject({ address: '', fullAddress: '', cityCode: undefined })
})

test.each([
  [{ street: '中山路', number: '1号' }, '中山路1号'],
  [{ street: [], number: [] }, '中山路1号江汉大厦'],
])('a position with the street %j lies at %s', (streetNumber, address) => {
  const names = { province: '湖北省', city: '武汉市', district: '江汉区', adcode: '420103' }
  const formatted_address = '湖北省武汉市江汉区中山路1号江汉大厦'
  const position = { latitude: 30.6, longitude: 114.3 }
  expect(convertGeo2Address({ ...names, streetNumber, formatted_address }, position)).toMatchObject({
    provinceCode: '420000',
    address,
    addressTitle: '中山路1号江汉大厦',
    fullAddress: formatted_address,
    lat: 30.6,
  })
})

test('where the map service knows no address, empty lists stand for its texts', () => {
  const nothing = { province: [], city: [], district: [], adcode: [], formatted_address: [] }
  const address = convertGeo2Address(nothing, { latitude: 30.6, longitude: 114.3 })
  expect(address).toMatchObject({ fullAddress: '', cityName: '', lat: 30.6 })
  expect(address).toMatchObject({ provinceCode: undefined, cityCode: undefined, districtCode: undefined })
})

test('keywords search by name, otherwise what lies around counts; suggestions without a place are dropped', async () => {
  store.setState({ aMapkey: 'k' })
  const here = { latitude: 30.6, longitude: 114.3 }
  const found = [{ id: 'a', location: '1,2' }, { id: 'b', location: [] }, { id: 'c' }]
  answer({ status: '1', tips: found, pois: [] })
  expect(await getPOI({ ...here, keywords: '大厦' })).toEqual({ pois: [found[0]] })
  expect(await getPOI({ ...here, keywords: '' })).toEqual({ pois: [] })
  expect(fetched.mock.calls[1]?.[0]).toMatch(/around\?.*location=114.3%2C30.6&.*radius=5000/)
  answer({ status: '0', info: 'INVALID_USER_KEY' })
  await expect(getPOI(here)).rejects.toThrow('INVALID_USER_KEY')
})

test.each([
  ['北京市', [], '朝阳区', '110105', '北京市'],
  ['湖北省', [], '仙桃市', '429004', '仙桃市'],
  ['湖北省', '武汉市', '江汉区', '420103', '武汉市'],
])('a suggested place in %s %j %s learns its region from its position', async (...region) => {
  const [province, city, district, adcode, cityName] = region
  const tip = { name: '国贸大厦', address: '建国门外大街1号', location: '116.458,39.909' }
  const place = convertPoi2Address({ ...tip, district: '北京市朝阳区', adcode: [] })
  expect(place).toMatchObject({ fullAddress: '北京市朝阳区建国门外大街1号国贸大厦', cityCode: undefined })
  const addressComponent = { province, city, district, adcode }
  answer({ status: '1', regeocode: { addressComponent, formatted_address: '建外街道' } })
  expect(await addRegion(place)).toEqual({
    ...place,
    provinceName: province,
    provinceCode: `${adcode.slice(0, 2)}0000`,
    cityName,
    cityCode: `${adcode.slice(0, 4)}00`,
    districtName: district,
    districtCode: adcode,
  })
})

test.each([
  [30, 114, true],
  ['30.5', '114.3', true],
  [0, 0, true],
  [91, 114, false],
  ['', '114', false],
  [null, undefined, false],
])('%p, %p is a position: %p', (latitude, longitude, isValid) => {
  expect(validLatLng(latitude, longitude)).toBe(isValid)
})

test('distances are kilometres along the ground', () => {
  const shanghai = { latitude: 31.23, longitude: 121.47 }
  expect(distance({ latitude: 39.9, longitude: 116.4 }, shanghai)).toBeCloseTo(1067, -1)
  expect(distance(shanghai, shanghai)).toBe(0)
})
