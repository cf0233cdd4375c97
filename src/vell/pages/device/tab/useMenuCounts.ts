import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { userStore } from '@/services/stores/userStore'

const load = () => userStore.getDeviceTabCount()

/** The figures at the menu and at the tab itself. When new ones can't be had the last ones stay. */
export function useMenuCounts() {
  const { data, runAsync } = useRequest(load)
  const count = () => void runAsync().catch(() => undefined)
  useEvent('refresh:list:repair', count)
  useEvent('refresh:count:reorganized-order', count)
  return { counts: data, count }
}
