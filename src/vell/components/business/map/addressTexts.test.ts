import { addressTexts } from './addressTexts'

const place = { lat: 30.5, provinceName: '湖北省', cityName: '武汉市', districtName: '洪山区' }

test.each([
  [
    'a found place, with a supplement',
    {
      ...place,
      address: '珞喻路1号',
      addressTitle: '大厦',
      fullAddress: '湖北省武汉市洪山区珞喻路1号大厦3栋',
    },
    { hasBase: true, main: '湖北省武汉市洪山区珞喻路1号大厦', supplement: '3栋' },
  ],
  [
    'a title that repeats the street',
    {
      ...place,
      address: '珞喻路1号',
      addressTitle: '珞喻路1号大厦',
      fullAddress: '湖北省武汉市洪山区珞喻路1号大厦',
    },
    { hasBase: true, main: '湖北省武汉市洪山区珞喻路1号大厦', supplement: '' },
  ],
  [
    'a city that is a province',
    {
      lat: 39.9,
      provinceName: '北京市',
      cityName: '北京市',
      address: '长安街',
      fullAddress: '北京市长安街8号',
    },
    { hasBase: true, main: '北京市长安街', supplement: '8号' },
  ],
  [
    'a text of an identity card',
    { fullAddress: '武汉市洪山区珞喻路1号' },
    { hasBase: false, main: '武汉市洪山区珞喻路1号', supplement: '' },
  ],
  [
    'a text that was corrected by hand',
    { ...place, address: '珞喻路1号', fullAddress: '武汉洪山' },
    { hasBase: false, main: '武汉洪山', supplement: '' },
  ],
  [
    'a place without names',
    { lat: 30.5, fullAddress: '工地' },
    { hasBase: false, main: '工地', supplement: '' },
  ],
  ['nothing', null, { hasBase: false, main: '', supplement: '' }],
])('%s', (_, address, texts) => {
  expect(addressTexts(address)).toEqual(texts)
})
