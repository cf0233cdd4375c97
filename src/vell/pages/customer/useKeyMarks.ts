import { useRef, useState } from 'react'
import { Apis } from '@/services/apis'
import type { CustomerRecord } from '@/services/apis/types'
import { showFailure } from '@/services/overlays'

type Marks = ReadonlyMap<CustomerRecord, boolean>

/** Whether the server has taken the mark; its refusal is shown. */
async function saveMark({ id }: CustomerRecord, isMarked: boolean) {
  try {
    await Apis.customer.editKeyCustomer({ id, keyCustomer: isMarked ? 1 : 2 })
    return true
  } catch (error) {
    showFailure(error)
    return false
  }
}

/**
 * The key marks that were set in a list since its rows came. A mark shows at once; the server hears of them one by
 * one, and what it refuses is taken back.
 */
export function useKeyMarks() {
  const [marks, setMarks] = useState<Marks>(new Map())
  const held = useRef(new Map<CustomerRecord, boolean>())
  const sending = useRef<Promise<void>>(Promise.resolve())

  const isKey = (customer: CustomerRecord) => marks.get(customer) ?? customer.keyCustomer === 1
  const show = (customer: CustomerRecord, isMarked: boolean) =>
    setMarks((old) => new Map(old).set(customer, isMarked))

  async function send(customer: CustomerRecord, isMarked: boolean) {
    if (await saveMark(customer, isMarked)) held.current.set(customer, isMarked)
    show(customer, held.current.get(customer) ?? customer.keyCustomer === 1)
  }

  return {
    /** The row as it stands now. */
    withMark: (customer: CustomerRecord): CustomerRecord =>
      marks.has(customer) ? { ...customer, keyCustomer: isKey(customer) ? 1 : 2 } : customer,
    toggle(customer: CustomerRecord) {
      const isMarked = !isKey(customer)
      show(customer, isMarked)
      sending.current = sending.current.then(() => send(customer, isMarked))
    },
  }
}
