import { useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { Authorizer, ExcavatorOrder } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import { isLostCall } from '@/services/request/failure'
import { isAmong } from '../authorizers/choice'

const { businessGroup, businessType } = constants.common

/** The order that was in sight last: the list of people answers it, whichever others lie open below. */
let lastSeen: object | undefined

/**
 * Takes over who was chosen to act for the customer, and saves it with the order. `retry` is there while a weak network
 * has kept that from the server; what the server refuses is dropped.
 */
export function usePickedPeople(
  { id, contractId }: Pick<ExcavatorOrder, 'id' | 'contractId'>,
  refresh: () => Promise<unknown>,
) {
  const [self] = useState({})
  const [people, setPeople] = useState<Authorizer[]>()
  useFocus(() => void (lastSeen = self))
  const [isUnsaved, setIsUnsaved] = useState(false)
  /** People are only ever added: those whom a colleague has named meanwhile stay. */
  async function withNamed(chosen: Authorizer[]) {
    const { basic } = (await Apis.excavator.order.detail({ orderId: id })) ?? {}
    return [...chosen, ...listOf(basic?.authorizers).filter((person) => !isAmong(chosen, person))]
  }
  const send = async (chosen: Authorizer[]) =>
    Apis.excavator.order.editOrder({
      id,
      authorizers: await withNamed(chosen),
      contractId,
      bizGroup: businessGroup.RENTALS,
      bizType: businessType.EXCAVATOR,
    })
  const { submit } = useSubmit(send, {
    async onDone() {
      setIsUnsaved(false)
      if (await refresh()) setPeople(undefined)
    },
    onFail(error) {
      showFailure(error)
      const isLost = isLostCall(error)
      setIsUnsaved(isLost)
      if (isLost) return
      setPeople(undefined)
      void refresh()
    },
  })
  useEvent('change:order-authorizers', ({ checkedList }) => {
    if (lastSeen !== self) return
    setPeople(checkedList)
    void submit(checkedList)
  })
  return { people, retry: isUnsaved && people ? () => submit(people) : undefined }
}
