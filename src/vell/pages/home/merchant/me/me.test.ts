import type { MerchantMetrics, TakeOrderStatus } from '@/services/apis/types'
import { takeOrderOffer } from './takeOrderOffer'
import { tipsOf } from './tipsOf'

const metrics = (rank: unknown, checkStatus?: number, pictures = 0) =>
  ({
    storeCityRank: { rank },
    storeMainPic: { checkStatus },
    storeEffectiveMainPics: Array.from({ length: pictures }, () => ({ url: 'x' })),
  }) as MerchantMetrics

const far = '前5可在Quarlo平台获得推广'
const promoted = '恭喜！已获得Quarlo平台推广权益'

test.each([
  ['no rank', metrics(undefined), far],
  ['rank 6 with a picture', metrics('6', 2, 1), far],
  ['rank 10, which is no text before 5', metrics('10', 1), far],
  ['rank 5 under review', metrics('5', 1), '店铺主图审核通过后即可获得推广'],
  ['rank 3 without a picture', metrics(3), '上传店铺主图并审核通过即可获得推广'],
  ['rank 3 rejected', metrics(3, 3), '店铺主图审核未通过'],
  ['rank 3 with a picture in force', metrics(3, 1, 1), promoted],
  ['rank 3 approved, not yet in force', metrics(3, 2), promoted],
])('%s: the next step is told', (_case, merchant, text) => {
  expect(tipsOf(merchant, 5).text).toBe(text)
})

test.each<[TakeOrderStatus | undefined, string | undefined]>([
  [undefined, undefined],
  [{ gray: false, takeOrderStatus: 2 }, undefined],
  [{ gray: true, takeOrderStatus: 1, amountInsufficient: true }, '去开启'],
  [{ gray: true, takeOrderStatus: 2, amountInsufficient: true }, '去充值'],
  [{ gray: true, takeOrderStatus: 2 }, '查看'],
])('the assistant that takes leads offers for %j: %s', (status, button) => {
  expect(takeOrderOffer(status)?.button).toBe(button)
})
