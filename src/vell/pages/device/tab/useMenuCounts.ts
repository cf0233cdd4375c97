import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { userStore } from '@/services/stores/userStore'

const load = () => userStore.getDeviceTabCount()

/** The figures at the menu and at the tab itself. When new ones can't be had the last ones stay. */
export function useMenuCounts() {
  const { data, refresh } = useRequest(load)
  useEvent('refresh:list:repair', refresh)
  useEvent('refresh:count:reorganized-order', refresh)
  return { counts: data, count: refresh }
}
