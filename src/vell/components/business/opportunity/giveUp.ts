import type { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { navigate } from '@/services/context'

type Endpoints = Pick<typeof Apis.clue | typeof Apis.business, 'defeat' | 'defeatReasonTree'>

/** Gives a lead or an opportunity up once the user has said why. */
export const giveUp = (id: HeldId, { defeat, defeatReasonTree }: Endpoints) =>
  navigate('/defeat', {
    request: defeatReasonTree,
    send: ({ id: defeatSubId, pid: defeatId, inputValue: defeatCauseDesc }) =>
      defeat({ id, defeatId, defeatSubId, defeatCauseDesc }),
    events: ['refresh:list', 'refresh:detail'],
  })
