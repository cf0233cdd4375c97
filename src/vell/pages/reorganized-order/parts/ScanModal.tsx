import { useImperativeHandle, useRef } from 'react'
import type { Ref } from 'react'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import type { HeldId } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { DeviceSearch, leaveSearch } from '@/services/deviceSearch'
import type { ScanResult } from '@/services/deviceSearch'
import { isSameId } from '@/services/isSameId'
import { Toast } from '@/services/overlays'
import { sleep } from '@/services/sleep'
import { CleanTipsModal, type CleanTipsHandle } from './CleanTipsModal'
import { openCheckPage, type ReadyTask } from './makeReadyPages'

/** A task to begin with, and the ticket among whose machines the search looks. */
type ConfirmationRequest = ReadyTask & { reorganizeTicketId: HeldId }

export type ScanHandle = { deviceSearch: (request: ConfirmationRequest) => void }

/** Whoever begins with a task shows first, by its label or number, that he stands before the right machine. */
export function ScanModal({ ref }: { ref?: Ref<ScanHandle> }) {
  const tips = useRef<CleanTipsHandle>(null)
  const isStillFocused = useIsStillFocused()
  // A label that is read twice must not close two screens.
  const guarded = useSingleFlight()

  const compare = async (request: ConfirmationRequest, { boundData, sourceComponent }: ScanResult) => {
    await leaveSearch.back(sourceComponent)
    if (!isSameId(boundData?.id, request.deviceInstanceId)) {
      return Toast.show('该设备不是当前需要整备的设备，请重新扫码')
    }
    if (request.opType !== constants.reorganizedOrder.opType.CLEAN) return openCheckPage(request)
    // A change of screens closes every sheet: the tips wait for its end.
    await sleep(300)
    if (isStillFocused()) tips.current?.show(request)
  }

  useImperativeHandle(ref, () => ({
    deviceSearch: (request) =>
      void DeviceSearch.search({
        scene: 'DEFAULT',
        searchScene: 'REORGANIZE',
        reorganizeConditionObj: { reorganizeTicketId: request.reorganizeTicketId },
        emptyText: '商户无该设备',
        onSuccess: (result) => void guarded(() => compare(request, result)),
      }),
  }))

  return <CleanTipsModal ref={tips} />
}
