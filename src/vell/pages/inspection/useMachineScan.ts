import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import type { Id } from '@/services/apis/types'
import { DeviceSearch, leaveSearch, NO_MACHINE } from '@/services/deviceSearch'
import type { DeviceSearchParams, ScanResult } from '@/services/deviceSearch'
import { underLoading } from '@/services/underLoading'

export type FoundMachine = NonNullable<ScanResult['boundData']> & { id: Id }

/**
 * Opens the search for the next machine. `accept` gives the page that inspects it; what it refuses is told, and the
 * search or scanner stays open for another one.
 */
export function useMachineScan(accept: (machine: FoundMachine) => Promise<string>) {
  const guarded = useSingleFlight()

  const onSuccess = ({ boundData }: ScanResult) =>
    void guarded(async () => {
      const id = boundData?.id
      if (!id) throw new Error(NO_MACHINE)
      const uri = await underLoading(() => accept({ ...boundData, id }))
      await leaveSearch.next('/single-webview', { uri })
    })

  return (scene: Omit<DeviceSearchParams, 'onSuccess' | 'emptyText'>) =>
    void DeviceSearch.search({ ...scene, emptyText: '不是订单关联设备', onSuccess })
}
