import { useEvent } from '@/kit/hooks/useEvent'

/** Whatever changes a notice, here or on one of the platform's web pages, makes each open detail load anew. */
export function useNoticeSignals(refresh: () => unknown) {
  const reload = () => void refresh()
  useEvent('ENTER_NOTICE_DETAIL_REFRESH', reload)
  useEvent('H5_ENTER_NOTICE_DETAIL_REFRESH', reload)
  useEvent('H5_EXIT_NOTICE_DETAIL_REFRESH', reload)
  useEvent('ENTER_ADD_TRAINER', reload)
  useEvent('success:enter-distribution', reload)
  useEvent('success:exit-distribution', reload)
  useEvent('success:enter-confirm', reload)
}
