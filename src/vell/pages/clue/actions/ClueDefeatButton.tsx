import { useDefeatAnswer } from '@/components/business/hooks/useDefeatAnswer'
import { Button } from '@/kit/Button'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { navigate } from '@/services/context'

/** Asks why a lead was lost, and gives it up. */
export function ClueDefeatButton({ id }: { id: HeldId }) {
  const eventName = `defeat:${id}` as const
  const { submit } = useSubmit(Apis.clue.defeat, { events: ['refresh:list', 'refresh:detail'] })
  useDefeatAnswer(eventName, ({ id: defeatSubId, pid: defeatId, inputValue: defeatCauseDesc }) =>
    submit({ id, defeatId, defeatSubId, defeatCauseDesc }),
  )

  return (
    <Button
      size="md"
      type="tertiary"
      onPress={() => navigate('/defeat', { eventName, request: Apis.clue.defeatReasonTree })}
    >
      战败
    </Button>
  )
}
