import type { Id, Sparse } from '@/services/apis/types'
import { useServerButtons } from '../hooks/useServerButtons'
import { entryButtons, exitButtons, noticeScreens } from './noticeButtons'

type Options = {
  /** May still be loading. */
  data?: Sparse<{ noticeId: Id; buttons: (string | null)[] }> | null
  noticeType?: string | null
}

/** What the user may do with an entry or exit notice; each button opens the screen of its action. */
export function useEnterExitButtons({ data, noticeType }: Options) {
  const table = noticeType === 'ENTER_NOTICE' ? entryButtons : exitButtons
  const buttons = useServerButtons(table, data?.buttons, (action) =>
    noticeScreens[action]({ noticeId: data?.noticeId, noticeType }),
  )
  return { buttons }
}
