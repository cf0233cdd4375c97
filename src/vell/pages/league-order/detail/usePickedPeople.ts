import { useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { Authorizer, ExcavatorOrder } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { showFailure } from '@/services/overlays'

const { businessGroup, businessType } = constants.common

/** The order that was in sight last: the list of people answers it, whichever others lie open below. */
let lastSeen: object | undefined

/**
 * Takes over who was chosen to act for the customer, and saves it with the order. `retry` is there while the server has
 * not taken that.
 */
export function usePickedPeople(
  { id, contractId }: Pick<ExcavatorOrder, 'id' | 'contractId'>,
  refresh: () => unknown,
) {
  const [self] = useState({})
  const [people, setPeople] = useState<Authorizer[]>()
  useFocus(() => void (lastSeen = self))
  const [isUnsaved, setIsUnsaved] = useState(false)
  const send = (authorizers: Authorizer[]) =>
    Apis.excavator.order.editOrder({
      id,
      authorizers,
      contractId,
      bizGroup: businessGroup.RENTALS,
      bizType: businessType.EXCAVATOR,
    })
  const { submit } = useSubmit(send, {
    renew: refresh,
    onDone: () => setIsUnsaved(false),
    onFail(error) {
      showFailure(error)
      setIsUnsaved(true)
    },
  })
  useEvent('change:order-authorizers', ({ checkedList }) => {
    if (lastSeen !== self) return
    setPeople(checkedList)
    void submit(checkedList)
  })
  return { people, retry: isUnsaved && people ? () => submit(people) : undefined }
}
