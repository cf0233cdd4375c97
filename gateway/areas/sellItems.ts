import { Apis } from '@/services/apis'
import { machinesAtHand } from '../business/machines/machinesAtHand'
import { on, type Call } from '../endpoints'
import { spuOf } from '../records/machines'
import { notices } from '../records/notices'

/** The order lines that the named machines serve: a line stands for its kind of machine. */
const linesOf = (call: Call<'deviceInstanceIds'>) =>
  call.texts('deviceInstanceIds').flatMap((id) => {
    const machine = machinesAtHand(call).find((row) => row.id === id)
    return machine ? [{ machineId: machine.id, customerSellItemId: spuOf(machine.id) }] : []
  })

/** The order lines of machines that are on the given notices; without notices, of all the machines. */
on(Apis.common.spu.confirmedMapping, (call) => {
  const ids = [...call.texts('enterNoticeTicketIds'), ...call.texts('exitNoticeTicketIds')]
  const expected = ids.flatMap((id) => call.find(notices, id)?.machineIds ?? [])
  return linesOf(call).filter(({ machineId }) => !ids.length || expected.includes(machineId))
})

/** The order lines of machines that fit one of the given lines. */
on(Apis.common.spu.unconfirmedMapping, (call) => {
  const wanted = call.texts('customerSellItemIds')
  return linesOf(call).filter(({ customerSellItemId }) => wanted.includes(String(customerSellItemId)))
})
