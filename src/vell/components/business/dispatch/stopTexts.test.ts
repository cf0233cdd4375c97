import { placeText, stopTime } from './stopTexts'

test.each([
  [stopTime('2026-03-08 07:05:00'), '03-08 07:05'],
  [stopTime(null), '-'],
  [stopTime(''), '-'],
  [stopTime('明天'), '-'],
  [
    placeText({ cityName: '武汉市', districtName: '洪山区', addressTitle: '', address: '珞喻路' }),
    '武汉市 洪山区 珞喻路',
  ],
  [
    placeText({ cityName: null, districtName: '洪山区', addressTitle: '光谷广场', address: '珞喻路' }),
    '洪山区 光谷广场',
  ],
  [placeText(null), ''],
])('%s is %s', (shown, expected) => expect(shown).toBe(expected))
