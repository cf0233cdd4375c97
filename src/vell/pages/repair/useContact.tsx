import { useRef } from 'react'
import { useProject } from '@/components/business/project/useProject'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Apis } from '@/services/apis'
import type { HeldId, RepairWorkOrder } from '@/services/apis/types'
import type { ScreenNavigation } from '@/services/routes'
import { ModalContentContact } from './parts/lazyParts'

const noAddress = '现场维修无项目地址信息，无法准确导航项目'

type Options = {
  id: HeldId
  order: RepairWorkOrder
  /** Brings the order as it is now. */
  renew: () => Promise<unknown>
  navigation: ScreenNavigation
}

/** Asks what the call with the customer has brought, and leads on to its record. */
export function useContact({ id, order, renew, navigation }: Options) {
  const sheet = useRef<ModalHandle>(null)
  const { addressValidate } = useProject()
  const { submit: tellSolved } = useSubmit(() => Apis.repair.contactCustomer({ hasSolved: true, id }), {
    events: ['refresh:list:repair'],
    renew,
    onDone() {
      sheet.current?.hide()
      navigation.navigate('/repair/complete-ahead', { solutionType: 'PHONE_COMPLETION', id })
    },
  })
  const answer = (isSolved: boolean) => {
    if (isSolved) return void tellSolved()
    sheet.current?.hide()
    if (addressValidate(order.projectInfo, noAddress)) navigation.navigate('/repair/phone-summary', { id })
  }
  return {
    openContact: () => sheet.current?.show(),
    sheet: (
      <ModalBottom ref={sheet} title="是否已解决">
        <ModalContentContact onConfirm={answer} />
      </ModalBottom>
    ),
  }
}
