import { useDebounce } from '@/kit/hooks/useDebounce'
import { useEvent } from '@/kit/hooks/useEvent'

type Signal = 'refresh:list' | 'refresh:detail'

/** Runs `reload`, at once or after `delay`, when an opportunity has changed, also by the web page where it is approved. */
export function useBusinessChanges(signal: Signal, reload: () => unknown, delay = 0) {
  const debounce = useDebounce(delay)
  const follow = () => void (delay ? debounce(reload) : reload())
  useEvent(signal, follow)
  useEvent('H5_REFRESH_APPROVAL_LIST', follow)
}
