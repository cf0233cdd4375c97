// Compiled with the gateway and never run. Each marked line must be refused: one that compiles fails the types check.
import { Apis } from '@/services/apis'
import { on, type Call } from './endpoints'
import { repairs } from './records/repairs'

const shared = (call: Call<'deviceInstanceId'>) => call.text('deviceInstanceId')

export function misnamedFields() {
  on(Apis.repair.contactCustomer, (call) => {
    // @ts-expect-error no such field
    call.text('phoneSumary')
    // @ts-expect-error the same
    call.record(repairs, 'repairId')
    // @ts-expect-error reads a field that this endpoint doesn't take
    shared(call)
    return Boolean(call.data.hasSolved)
  })
  // @ts-expect-error takes nothing, so no id either
  on(Apis.repair.count, (call) => ({ waitingCount: Number(call.record(repairs).id) }))
}
