import { useNavigation } from '@react-navigation/native'
import { useIsOpen } from '@/kit/hooks/useIsOpen'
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
  const isOpen = useIsOpen()
  const navigation = useNavigation()
  const guarded = useSingleFlight()

  const onSuccess = ({ boundData }: ScanResult) =>
    void guarded(async () => {
      const id = boundData?.id
      if (!id) throw new Error(NO_MACHINE)
      const uri = await underLoading(() => accept({ ...boundData, id }))
      // A user who has left the search meanwhile must not be taken to the inspection.
      const isWaiting = isOpen.current && !navigation.isFocused()
      if (isWaiting) await leaveSearch.next('/single-webview', { uri })
    })

  return (scene: Omit<DeviceSearchParams, 'onSuccess' | 'emptyText'>) =>
    void DeviceSearch.search({ ...scene, emptyText: '不是订单关联设备', onSuccess })
}
