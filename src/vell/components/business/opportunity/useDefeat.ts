import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { useDefeatAnswer } from '../hooks/useDefeatAnswer'

/** Gives an opportunity up once the user has said why. */
export function useDefeat(id: HeldId) {
  const { submit } = useSubmit(Apis.business.defeat, { events: ['refresh:list', 'refresh:detail'] })
  useDefeatAnswer(`defeat:${id}`, ({ id: defeatSubId, pid: defeatId, inputValue: defeatCauseDesc }) =>
    submit({ id, defeatId, defeatSubId, defeatCauseDesc }),
  )
}
