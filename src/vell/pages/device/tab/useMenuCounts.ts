import { useRequest } from '@/kit/hooks/useRequest'
import { userStore } from '@/services/stores/userStore'

/** The figures at the menu and at the tab itself. */
export const useMenuCounts = () =>
  useRequest(userStore.getDeviceTabCount, {
    reloadOn: ['refresh:list:repair', 'refresh:count:reorganized-order', 'refresh:list:device'],
    staysFresh: true,
    isQuiet: true,
  })
