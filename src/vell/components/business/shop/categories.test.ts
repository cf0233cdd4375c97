/*
 * Checks how a choice becomes scopes and how new models are merged into them. Ids are numbers in
 * some places and strings in others, so the tests also prove that 11 and '11' match.
 */
import { categoriesOf, entriesOf, scopesOf, withModels } from './categories'

const tree = [
  { id: 1, name: '高空设备', subNode: [{ id: 11, name: '剪叉车' }, null as never, { id: 12, name: '臂车' }] },
  { id: '2', name: '搬运', subNode: [{ id: '21', name: '叉车' }] },
  { id: 3, name: '土方', subNode: null },
]
/**
 * The null child and the category without children are skipped, which leaves exactly these three.
 */
const [scissor, boom, forklift] = categoriesOf(tree)
const photos = [{ url: 'a' }]

test('groups a choice in its order, with what was known of each category', () => {
  // Both lists know 11, and this one must win; only `before` knows 12.
  const now = [{ secondCategoryId: '11', categoryPhotos: photos, modelRangeFlag: true }]
  const before = [{ secondCategoryId: 11 }, { secondCategoryId: 12, modelRangeList: [{ id: 5 }] }]
  expect(scopesOf([forklift!, boom!, scissor!], now, before)).toEqual([
    { firstCategoryId: '2', secondCategoryInfoList: [{ secondCategoryId: '21' }] },
    {
      firstCategoryId: 1,
      secondCategoryInfoList: [
        { secondCategoryId: 12, modelRangeList: [{ id: 5 }] },
        { secondCategoryId: 11, categoryPhotos: photos, modelRangeFlag: true },
      ],
    },
  ])
})

test('takes over the models of one category only, and bears groups without any', () => {
  const scopes = [
    { firstCategoryId: 3, secondCategoryInfoList: null },
    {
      firstCategoryId: 1,
      secondCategoryInfoList: [{ secondCategoryId: 11, categoryPhotos: photos }, null as never],
    },
  ]
  // The empty photos must not replace those held: only the models are taken over.
  const changed = withModels(scopes, {
    secondCategoryId: '11',
    modelRangeList: [{ id: 7 }],
    categoryPhotos: [],
  })
  expect(entriesOf(changed)).toEqual([
    { secondCategoryId: 11, categoryPhotos: photos, modelRangeList: [{ id: 7 }] },
  ])
})
