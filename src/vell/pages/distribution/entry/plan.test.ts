import type { EntryDistribution } from '@/services/apis/types'
import { roomOf, totalOf } from '../parts/needs'
import { needsOfPlan, planOf, sentPlan, startOf, withChoice, withStock } from './plan'

const stock = (id: string, inventory: number, locked: [string, number][]) => ({
  customerSellItemId: id,
  customerSellItemName: `型号${id}`,
  inventory,
  lockDeviceSkuInventors: locked.map(([skuId, totalLockQuantity]) => ({ skuId, totalLockQuantity })),
})

/** Two types are needed, one of them from two places. */
const notice: EntryDistribution = {
  toBeDispatchDevices: [
    { customerSellItemId: 'a', count: 3 },
    { customerSellItemId: 'b', count: 1 },
  ],
  dispatchLocations: [
    {
      existLocation: { locationId: 1, locationType: 2 },
      dispatchDevices: [stock('a', 5, [['x', 2]]), stock('b', 0, [])],
    },
    {
      existLocation: { locationId: 2, locationType: 2 },
      dispatchDevices: [
        stock('a', 4, [
          ['x', 1],
          ['y', 0],
        ]),
        stock('b', 2, [['z', 1]]),
      ],
    },
    { existLocation: { locationId: 3 }, dispatchDevices: [stock('b', 0, [])] },
  ],
}

test("the server's plan leaves out what has no stock, and is sent as it stands", () => {
  const plan = planOf(notice)
  expect(plan.map(({ dispatchDevices }) => dispatchDevices.map(({ count }) => count))).toEqual([[2], [1, 1]])
  expect(totalOf(needsOfPlan(notice, plan))).toEqual({ needed: 4, chosen: 4 })

  const emptied = withChoice(plan, [0, 0], [{ skuId: 'x', count: 0 }])
  expect(totalOf(needsOfPlan(notice, emptied)).chosen).toBe(2)
  expect(sentPlan(emptied).map(({ locationId }) => locationId)).toEqual([2])
  expect(planOf({})).toEqual([])
})

test('a type that is no longer needed is not taken from any place', () => {
  const plan = withStock(planOf(notice), { ...notice, toBeDispatchDevices: [{ customerSellItemId: 'b' }] })
  expect(
    sentPlan(plan).map(({ locationId, dispatchDevices }) => [
      locationId,
      ...dispatchDevices.map(({ customerSellItemId }) => customerSellItemId),
    ]),
  ).toEqual([[2, 'b']])
})

test('a type that is newly needed comes as proposed, and a place that has got planned ones offers them', () => {
  const { toBeDispatchDevices, dispatchLocations } = notice
  const before = {
    toBeDispatchDevices: toBeDispatchDevices?.slice(0, 1),
    dispatchLocations: [dispatchLocations![0]!],
  }
  const chosen = withChoice(planOf(before), [0, 0], [{ skuId: 'x', count: 1 }])
  const plan = withStock(chosen, notice)
  const rows = plan.map(({ dispatchDevices }) =>
    dispatchDevices.map(({ customerSellItemId, count }) => [customerSellItemId, count]),
  )
  expect(rows).toEqual([
    [['a', 1]],
    [
      ['a', 0],
      ['b', 1],
    ],
  ])
  expect(withStock(plan, notice)).toEqual(plan)
})

test('a place shows its own stock, not that of another type with the same id, and none once it is gone', () => {
  const place = (locationType: number, inventory: number) => ({
    existLocation: { locationId: 1, locationType },
    dispatchDevices: [stock('a', inventory, [])],
  })
  const { toBeDispatchDevices } = notice
  const reply = { toBeDispatchDevices, dispatchLocations: [place(1, 5), place(2, 3)] }
  const shownBy = (answer: EntryDistribution) =>
    withStock(planOf(reply), answer).map(({ dispatchDevices }) => dispatchDevices[0]?.inventory)
  expect(shownBy(reply)).toEqual([5, 3])
  expect(shownBy({ toBeDispatchDevices, dispatchLocations: [place(2, 3)] })).toEqual([0, 3])
})

test.each([
  ['what is missing and its own', 1, 2, 4],
  ['its own where nothing is missing', 3, 2, 2],
  ['less than its own where too much is planned', 4, 2, 1],
  ['nothing where others have more than is needed', 6, 1, 0],
])('a row may hold %s', (_, cost, chosen, room) =>
  expect(roomOf([{ customerSellItemId: 'a', count: 3, cost }], { customerSellItemId: 'a', chosen })).toBe(
    room,
  ),
)

test('the picker starts with the earlier choice, as far as stock and need allow it', () => {
  const models = [
    { skuId: 1, inventory: 2 },
    { skuId: '2', inventory: 9 },
    { skuId: 3, inventory: 5 },
  ]
  const chosen = [
    { skuId: '1', count: 4 },
    { skuId: 2, count: 3 },
  ]
  expect(startOf(models, chosen, 9)).toEqual([2, 3, 0])
  expect(startOf(models, chosen, 3)).toEqual([2, 1, 0])
})
