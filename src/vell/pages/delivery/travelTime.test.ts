import { travelTime } from './travelTime'

test.each([
  [0, '0分钟'],
  [null, '0分钟'],
  ['45', '45分钟'],
  [60, '1小时'],
  [1500, '1天1小时'],
  [2945.7, '2天1小时5分钟'],
])('%s minutes are %s', (minutes, text) => expect(travelTime(minutes).join('')).toBe(text))
