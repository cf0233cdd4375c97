// Compiled with the gateway and never run. Each marked line must be refused: one that compiles fails the types check.
import { Apis } from '@/services/apis'
import { peopleForm } from './business/orders/orderPeople'
import { on, type Call } from './endpoints'
import { orders } from './records/orders'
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
  on(Apis.contract.edit, (call) => {
    // @ts-expect-error the form reads fields that this endpoint doesn't take
    return peopleForm.edits(call, call.record(orders, 'contractId'))
  })
  // @ts-expect-error takes nothing, so no id either
  on(Apis.repair.count, (call) => ({ waitingCount: Number(call.record(repairs).id) }))
}
