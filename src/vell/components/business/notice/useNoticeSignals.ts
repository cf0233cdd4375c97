import { useEvents } from '@/kit/hooks/useEvent'
import type { AppEvents } from '@/services/appEvents'

const signals: (keyof AppEvents)[] = [
  'ENTER_NOTICE_DETAIL_REFRESH',
  'H5_ENTER_NOTICE_DETAIL_REFRESH',
  'H5_EXIT_NOTICE_DETAIL_REFRESH',
  'ENTER_ADD_TRAINER',
  'success:enter-distribution',
  'success:exit-distribution',
  'success:enter-confirm',
]

/** Whatever changes a notice, here or on one of the platform's web pages, makes each open detail load anew. */
export const useNoticeSignals = (refresh: () => unknown) => useEvents(signals, refresh)
