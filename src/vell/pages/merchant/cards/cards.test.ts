import { cardRules } from './cardRules'
import { cardState } from './cardState'

const fixedCity = { cityInfoUsedScope: { cityUsedScopeType: 'FIXED' } }

test.each([
  ['no card yet', undefined, ['全国线索可用', undefined]],
  ['one city', { ...fixedCity, cityNames: ['武汉市'] }, ['限{武汉市}线索可用', undefined]],
  [
    'two cities',
    { ...fixedCity, cityNames: ['武汉市', '黄石市'] },
    ['多区域线索可用', '可用城市：武汉市、黄石市'],
  ],
  ['no city named', { ...fixedCity, cityNames: null }, ['多区域线索可用', '可用城市：']],
])('the cities of a card: %s', (_name, card, [label, desc]) => {
  expect(cardRules(card)[0]).toEqual({ label, desc })
})

test.each([
  [30, true, '有效期{30天}'],
  ['0', true, undefined],
  [30, false, undefined],
])('days %s, asked for: %s', (expireDay, isAsked, label) => {
  expect(cardRules({ expireDay }, isAsked)[2]?.label).toBe(label)
})

test.each([
  [{ instanceStatus: 1, cardInfo: { effectDay: 7 }, purchaseTime: '昨天' }, '购卡时间', '昨天', '有效期7天'],
  [{ instanceStatus: 1, purchaseTime: '昨天' }, '购卡时间', '昨天', undefined],
  [{ instanceStatus: 2, invalidTime: '明天', leaveDay: 0 }, '有效期至', '明天', '剩0天'],
  [{ instanceStatus: 2, invalidTime: '明天' }, '有效期至', '明天', undefined],
  [{ instanceStatus: 3, effectTime: '1日', invalidTime: '7日' }, '有效期', '1日-7日', undefined],
  [{ instanceStatus: 9 }, undefined, undefined, undefined],
])('what a card says of its time: %j', (card, timeLabel, time, days) => {
  const state = cardState(card)
  expect([state.timeLabel, state.time, state.days]).toEqual([timeLabel, time, days])
})
