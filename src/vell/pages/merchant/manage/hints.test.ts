import type { StoreDetail } from '@/services/apis/types'
import { hintFor, lacksCategories } from './hints'
import type { StoreField } from './values'

const photos = [{ url: '/yard.jpg' }]
const reviewed = (checkStatus: number, storePics = photos): StoreDetail => ({
  storeMainImage: { url: '/main.jpg', checkStatus },
  storePics,
})
const lifts = { categoryId: 11, level: 2, parentId: 1, storeBusinessScopeModel: photos }
const offering = (...categories: object[]): StoreDetail => ({
  inServiceAllCategoryDevice: [{ categoryId: 1, level: 1 }, ...categories],
})

test.each<[StoreField, StoreDetail, string | undefined]>([
  ['storePics', { storePics: photos }, '去设置主图'],
  ['storePics', reviewed(1), '主图审核中'],
  ['storePics', reviewed(3, []), '主图审核未通过'],
  ['storePics', reviewed(2, []), '去完善'],
  ['storePics', reviewed(2), undefined],
  ['storeInChargePersonPhone', {}, '去完善'],
  ['storeBusinessScopeInfos', {}, '去完善'],
  ['storeBusinessScopeInfos', offering(lifts), undefined],
  ['storeBusinessScopeInfos', offering({ ...lifts, modelRangeFlag: true }), '去完善'],
  ['secondCategoryInfoList', offering({ ...lifts, storeBusinessScopeModel: null }), '去完善'],
  [
    'secondCategoryInfoList',
    offering(lifts, { ...lifts, categoryId: 12, storeBusinessScopeModel: [] }),
    '还有部分设备未上传，去补充',
  ],
  ['secondCategoryInfoList', offering(lifts), undefined],
])('%s of %j asks for: %s', (field, detail, text) => {
  expect(hintFor(field, detail)?.text).toBe(text)
})

test('machines can be shown once each category has one below it', () => {
  expect([{}, offering(), offering(lifts)].map(lacksCategories)).toEqual([true, true, false])
})
