/*
 * Checks which actions a status and a single held authority bring, and where placeActions puts
 * them. With 40 and APPROVE the approval is the main action and the progress stands aside; with 40
 * and CREATE there is no primary action, and the progress moves to the bar.
 */
import { placeActions } from '../parts/placeActions'
import { APPROVE, CREATE, excavatorActionsFor } from './excavatorActions'

it.each([
  [51, CREATE, '填写维修结果', undefined, []],
  [51, '', undefined, undefined, []],
  [40, APPROVE, '去审批', '工单进度', []],
  [52, APPROVE, '去审批', '工单进度', []],
  [40, CREATE, undefined, undefined, ['工单进度']],
  [50, CREATE, undefined, undefined, ['关闭工单', '修改维修方案']],
  [50, APPROVE, undefined, undefined, []],
  [60, '', undefined, undefined, ['工单进度']],
  [90, CREATE, undefined, undefined, []],
  [undefined, CREATE, undefined, undefined, []],
])('offers at status %s to who may "%s"', (status, held, main, aside, bar) => {
  const placed = placeActions(excavatorActionsFor({ status }, (authority) => authority === held))
  expect(placed.main?.title).toBe(main)
  expect(placed.aside?.title).toBe(aside)
  expect(placed.bar.map(({ title }) => title)).toEqual(bar)
})
