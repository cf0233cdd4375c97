import { useRef } from 'react'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Apis } from '@/services/apis'
import type { HeldId, RepairDispatchCandidate, RepairWorkOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { ModalContentDispatch } from './parts/lazyParts'

async function loadCandidates(query: { id: HeldId }) {
  const reply = await Apis.repair.getDispatchUserAndMerchantList(query)
  return [...listOf(reply?.userInfos), ...listOf(reply?.storeMerchantInfos)]
}

const send = (repairId: HeldId, { id, name, storeId }: RepairDispatchCandidate) => {
  const { assign, assignOuter } = Apis.repair
  const body = { delivererId: id, delivererName: name, id: repairId, storeId, merchantId: id }
  return storeId ? assignOuter(body) : assign(body)
}

/** Gives an order to somebody; `reload` brings the order as it is then. */
export function useDispatch(id: HeldId, order: RepairWorkOrder, reload: () => Promise<unknown>) {
  const sheet = useRef<ModalHandle>(null)
  const request = useRequest(loadCandidates, { query: { id }, manual: !id, isBeside: true })
  const { data: candidates = [], phase, refresh, renew } = request
  const { submit } = useSubmit((candidate: RepairDispatchCandidate) => send(id, candidate), {
    success: '派工完成',
    events: ['refresh:list:repair'],
    renew() {
      void reload()
      void renew()
    },
    onDone: () => sheet.current?.hide(),
  })
  const { delivererId, delivererName } = order
  return {
    hasCandidates: candidates.length > 0,
    openDispatch: () => sheet.current?.show(),
    sheet: (
      <ModalBottom ref={sheet} title="维修派工">
        <ModalContentDispatch
          data={candidates}
          phase={phase}
          retry={refresh}
          defaultValue={delivererId ? { id: delivererId, name: delivererName } : undefined}
          onConfirm={(candidate) => submit(candidate)}
        />
      </ModalBottom>
    ),
  }
}
