import { cardLine, couponLine, getConditionParams } from './quoteTexts'

const card = { id: 1, discountAmount: 10 }
const optimalCardInstance = { id: '1', discountAmount: 10 }
const cardPackage = { id: 5, useCardPackageDiscountAmount: 15 }

test.each([
  ['the best card, recommended', { cardInstance: card, optimalCardInstance }, {}, true, '-¥10', true],
  ['the best card, chosen by hand', { cardInstance: card, optimalCardInstance }, {}, false, '-¥10', false],
  ['a ticked pack', { cardInstance: card, cardPackage }, { cardPackage: { id: '5' } }, false, '-¥15', false],
  ['a card that could be used', { optimalCardInstance }, {}, false, '最高可抵扣10元', undefined],
  ['no card', {}, {}, true, '暂无可用', undefined],
])('the line of the card: %s', (_name, quote, selection, isRecommended, text, isBest) => {
  expect(cardLine({ quote, selection, isRecommended })).toMatchObject({
    text,
    ...(isBest !== undefined && { isBest }),
  })
})

const coupon = { id: 7, discountAmount: 5 }
const optimalCouponDiscountInfo = { optimalCouponInstances: [coupon] }

test.each([
  ['the best one, recommended', { optimalCouponDiscountInfo }, { couponInstance: coupon }, '-¥5'],
  ['none chosen', { optimalCouponDiscountInfo }, {}, '可使用5元优惠券'],
  ['none held', { optimalCouponDiscountInfo: null }, {}, '暂无可用'],
])('the line of the coupon: %s', (_name, quote, selection, text) => {
  expect(couponLine({ quote, selection, isRecommended: true }).text).toBe(text)
})

test('only what was chosen is sent', () => {
  expect(getConditionParams({ cardInstance: card, couponInstance: null, cardPackage: {} })).toEqual({
    cardInstanceId: 1,
  })
})
