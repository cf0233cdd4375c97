import { giveUp } from '@/components/business/opportunity/giveUp'
import { Button } from '@/kit/Button'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'

export const ClueDefeatButton = ({ id }: { id: HeldId }) => (
  <Button size="md" type="tertiary" onPress={() => giveUp(id, Apis.clue)}>
    战败
  </Button>
)
