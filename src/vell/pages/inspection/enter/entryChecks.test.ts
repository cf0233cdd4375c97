import type { NoticeVehicle } from '@/services/apis/types'
import { vehicleToShow } from './entryChecks'

const vehicles = (...statuses: string[]): NoticeVehicle[] =>
  statuses.map((status, index) => ({ status, transportWorkOrderCode: `YS${index}` }))

test.each([
  ['the one that the user comes for', vehicles('ARRIVE_UNLOAD', 'CHECKED'), 'YS1', 'YS1'],
  ['the first that has come', vehicles('CHECKED', 'ARRIVE_UNLOAD', 'ARRIVE_UNLOAD'), undefined, 'YS1'],
  ['the first of all where none has come', vehicles('PROCESSING', 'PENDING'), undefined, 'YS0'],
  ['the first of all for one that is not there', vehicles('PENDING', 'ARRIVE_UNLOAD'), 'YS9', 'YS0'],
  ['none of none', [], 'YS0', undefined],
])('of an entry’s vehicles shows %s', (_, rows, code, shown) =>
  expect(vehicleToShow(rows, code)?.transportWorkOrderCode).toBe(shown),
)

test.each([
  ['stays while it can be inspected', 'ARRIVE_UNLOAD', 'ARRIVE_UNLOAD', 'YS2'],
  ['makes room for the next one once it is inspected', 'ARRIVE_UNLOAD', 'CHECKED', 'YS1'],
  ['stays when it was chosen only to be looked at', 'CHECKED', 'CHECKED', 'YS2'],
])('a chosen vehicle %s', (_, before, now, shown) => {
  const choice = { status: before, transportWorkOrderCode: 'YS2' }
  const rows = vehicles('PENDING', 'ARRIVE_UNLOAD', now)
  expect(vehicleToShow(rows, undefined, choice)?.transportWorkOrderCode).toBe(shown)
})
