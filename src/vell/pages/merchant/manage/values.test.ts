import type { StoreDetail } from '@/services/apis/types'
import { showsPhoneNumber, updateOf, valuesOf } from './values'

const photo = (name: string, rest = {}) => ({ url: `/${name}.jpg`, ...rest })

const detail: StoreDetail = {
  storeName: '立信机械',
  storeMainImage: photo('main', { checkStatus: 2 }),
  storePics: [photo('yard'), photo('platform', { imgType: 4 })],
  storeTags: [{ tagId: 901 }],
  inServiceAllCategoryDevice: [
    { categoryId: 1, level: 1 },
    { categoryId: 2, level: 1 },
    {
      categoryId: 11,
      level: 2,
      parentId: '1',
      storeBusinessScopeModel: [photo('boom')],
      modelRangeFlag: true,
    },
  ],
}

test('the categories stand under theirs, and the platform keeps its own photo', () => {
  const entry = { secondCategoryId: 11, categoryPhotos: [photo('boom')], modelRangeList: [] }
  expect(valuesOf(detail)).toMatchObject({
    storePics: [photo('yard')],
    storeFeatureLabelIds: [901],
    storeBusinessScopeInfos: [
      { firstCategoryId: 1, secondCategoryInfoList: [{ ...entry, modelRangeFlag: true }] },
      { firstCategoryId: 2, secondCategoryInfoList: [] },
    ],
    secondCategoryInfoList: [entry],
  })
})

test('saving one field sends all others as they were', () => {
  const values = { ...valuesOf(detail), storeName: '立信高空设备' }
  expect(updateOf('storeName', values, detail)).toEqual({
    scene: 'storeName',
    storeName: '立信高空设备',
    storeMainImage: null,
    storePics: [photo('yard')],
    storeFeatureLabelIds: [901],
    firstCategoryIds: [1, 2],
    secondCategoryInfoList: [{ secondCategoryId: 11, categoryPhotos: [photo('boom')], modelRangeList: [] }],
  })
  expect(updateOf('storePics', { ...values, storePics: [] }, detail).storePics).toBeNull()
  expect(updateOf('storeBusinessScopeInfos', { storeBusinessScopeInfos: [] }, detail)).toMatchObject({
    storePics: [photo('yard')],
    firstCategoryIds: null,
    secondCategoryInfoList: null,
  })
})

test('a choice of categories keeps photos saved elsewhere, and brings back those of one taken out', () => {
  const entry = (secondCategoryId: number) => ({ secondCategoryId, categoryPhotos: [photo('old')] })
  const storeBusinessScopeInfos = [{ firstCategoryId: 1, secondCategoryInfoList: [entry(11), entry(12)] }]
  const sent = updateOf('storeBusinessScopeInfos', { storeBusinessScopeInfos }, detail)
  expect(sent.secondCategoryInfoList).toMatchObject([
    { categoryPhotos: [photo('boom')] },
    { categoryPhotos: [photo('old')] },
  ])
})

test.each([
  ['untouched, whatever the shop has by now', {}, detail, null],
  ['unchanged', { storeMainImage: [photo('main', { checkStatus: 2 })] }, detail, null],
  ['replaced', { storeMainImage: [photo('new')] }, detail, photo('new')],
  ['taken away', { storeMainImage: [] }, detail, {}],
  ['none before and after', { storeMainImage: [] }, {}, null],
])('the main photo, %s', (_, edited, loaded, sent) => {
  expect(updateOf('storePics', edited, loaded).storeMainImage).toEqual(sent)
})

test('a phone number in a photo only stands in the way of those photos', () => {
  const board = [photo('board', { result: 'MATCH_RULE' })]
  const inMain = { storePics: [photo('yard')], storeMainImage: board }
  const ofMachine = { secondCategoryInfoList: [{ categoryPhotos: [] }, { categoryPhotos: board }] }
  expect(showsPhoneNumber('storePics', inMain)).toBe(true)
  expect(showsPhoneNumber('storePics', ofMachine)).toBe(false)
  expect(showsPhoneNumber('secondCategoryInfoList', ofMachine)).toBe(true)
  expect(showsPhoneNumber('storeName', { ...inMain, ...ofMachine })).toBe(false)
})
