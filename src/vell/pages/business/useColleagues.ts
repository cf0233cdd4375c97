import { agreedTerms } from '@/components/business/opportunity/formSteps'
import { leaveMoved } from '@/components/business/screen/leaveMoved'
import { useAskIfChanged } from '@/components/business/screen/useAskIfChanged'
import { Apis } from '@/services/apis'
import type { BusinessRecord, HeldId } from '@/services/apis/types'

type Options = {
  id: HeldId
  /** As it was opened. */
  record: BusinessRecord
  isCopy?: boolean
  leave: () => void
}

/** Colleagues may work on the opportunity whose form is open. */
export function useColleagues({ id, record, isCopy, leave }: Options) {
  const load = () => Apis.business.get({ id })
  const askIfChanged = useAskIfChanged(agreedTerms)
  return {
    /** Hands back what is to be saved, unless the user would rather keep what a colleague has changed. */
    async renew<Sent>(sent: Sent) {
      await askIfChanged(record, load)
      return sent
    },
    followRefusal: leaveMoved({
      load: record.id != null && !isCopy ? load : undefined,
      fits: ({ status }) => status === record.status,
      leave,
    }),
  }
}
