import { useEffect, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { Authorizer, ExcavatorOrder } from '@/services/apis/types'
import { constants } from '@/services/constants'

const { businessGroup, businessType } = constants.common

/** The open orders, that which was in sight last at the end: the list of people answers only this one. */
let seen: object[] = []

const forget = (order: object) => void (seen = seen.filter((other) => other !== order))

/**
 * Takes over who was chosen to act for the customer, and saves it with the order. `retry` exists while the server has
 * not saved the choice.
 */
export function usePickedPeople(
  { id, contractId }: Pick<ExcavatorOrder, 'id' | 'contractId'>,
  renew: () => unknown,
) {
  const [self] = useState({})
  const [people, setPeople] = useState<Authorizer[]>()
  useFocus(() => {
    forget(self)
    seen.push(self)
  })
  useEffect(() => () => forget(self), [self])
  const [saved, setSaved] = useState<Authorizer[]>()
  const send = async (authorizers: Authorizer[]) => {
    await Apis.excavator.order.editOrder({
      id,
      authorizers,
      contractId,
      bizGroup: businessGroup.RENTALS,
      bizType: businessType.EXCAVATOR,
    })
    return authorizers
  }
  const { submit, isSending } = useSubmit(send, { renew, onDone: setSaved })
  useEvent('change:order-authorizers', ({ checkedList }) => {
    if (seen.at(-1) !== self) return
    setPeople(checkedList)
    void submit(checkedList)
  })
  return { people, retry: people && people !== saved && !isSending ? () => submit(people) : undefined }
}
