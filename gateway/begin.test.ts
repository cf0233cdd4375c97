import { machines } from './records/machines'
import { notices } from './records/notices'
import { begin } from './begin'
import { awaitsMachines } from './business/machines/warehouseMoves'

test('whatever is on its way back at the start is awaited by a warehouse', () => {
  begin()
  const awaited = notices
    .all()
    .filter(awaitsMachines)
    .flatMap(({ machineIds }) => machineIds)
  const leaving = machines.all().filter(({ status }) => status === 'exited')
  expect(leaving.map(({ id }) => id).sort()).toEqual(awaited.sort())
})
