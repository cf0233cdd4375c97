import { regionOf } from './regionOf'

const [province, city, district] = [
  { code: 420000, name: '湖北省' },
  { code: 420100, name: '武汉市' },
  { code: 420111, name: '洪山区' },
]
const all = { code: null, name: '全部' }

it.each([
  ['a district', [province, city, district], ['湖北省', '武汉市', '洪山区'], [420000, 420100, 420111]],
  ['a whole city', [province, city, all], ['湖北省', '武汉市', '全部'], [420000, 420100, null]],
  ['a whole province', [province, all], ['湖北省', '全部', ''], [420000, null, undefined]],
  ['a city without districts', [province, city], ['湖北省', '武汉市', ''], [420000, 420100, undefined]],
])('takes %s', (_, path, names, codes) => {
  const region = regionOf(path)
  expect([region.provinceName, region.cityName, region.districtName]).toEqual(names)
  expect([region.provinceCode, region.cityCode, region.districtCode]).toEqual(codes)
})
