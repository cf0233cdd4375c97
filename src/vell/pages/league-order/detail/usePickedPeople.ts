import { useEffect, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { Authorizer, ExcavatorOrder, HeldId } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { instant } from '@/services/instant'

const { businessGroup, businessType } = constants.common

/** The open orders, that which was in sight last at the end: the list of people answers only this one. */
let seen: object[] = []

const forget = (order: object) => void (seen = seen.filter((other) => other !== order))

/** The order on the screen. */
type Shown = { data?: ExcavatorOrder | null; askedAt?: number; renew: () => unknown }

/**
 * Takes over who was chosen to act for the customer, and saves it with the order. `retry` exists while the server has
 * not saved the choice.
 */
export function usePickedPeople(id: HeldId, { data: order, askedAt = 0, renew }: Shown) {
  const [self] = useState({})
  const [picked, setPicked] = useState<{ people: Authorizer[]; savedAt?: number }>()
  useFocus(() => {
    forget(self)
    seen.push(self)
  })
  useEffect(() => () => forget(self), [self])
  const send = async (people: Authorizer[]) => {
    await Apis.excavator.order.editOrder({
      id,
      authorizers: people,
      contractId: order?.contractId,
      bizGroup: businessGroup.RENTALS,
      bizType: businessType.EXCAVATOR,
    })
    return { people, savedAt: instant() }
  }
  const { submit, isSending } = useSubmit(send, { renew, onDone: setPicked })
  useEvent('change:order-authorizers', ({ checkedList }) => {
    if (seen.at(-1) !== self) return
    setPicked({ people: checkedList })
    void submit(checkedList)
  })
  // An order that was asked for since they were saved names them itself, as they are by now.
  const people = picked && !(picked.savedAt && picked.savedAt < askedAt) ? picked.people : undefined
  return {
    people: people ?? order?.basic?.authorizers,
    retry: people && !picked?.savedAt && !isSending ? () => submit(people) : undefined,
  }
}
