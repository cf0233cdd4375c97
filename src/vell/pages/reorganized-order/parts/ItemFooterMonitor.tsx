import { useAuth } from '@/components/business/session/useAuth'
import { RecordButton } from '@/kit/RecordButton'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ReorganizeTicket } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { TicketTasks, type TicketProps } from './ItemFooter'
import { ItemStatus } from './ItemStatus'
import { handlerName } from './ticketTexts'

const { WAIT_DISPATCH, WAIT_HANDLE } = constants.reorganizedOrder.status

function DispatchButton({ onPress }: { onPress: () => void }) {
  const open = () => {
    omega.onEvent('bus_roglist_cardbutton1_ck')
    onPress()
  }
  return (
    <RecordButton size="sm" type="secondary" onPress={open}>
      前往派工
    </RecordButton>
  )
}

const TaskStates = ({ ticket }: { ticket: ReorganizeTicket }) => (
  <View style="flex-1 row wrap justify-end gap-8">
    {listOf(ticket.items).map((item, index) => (
      <ItemStatus key={item.reorganizeDetailId ?? index} item={item} />
    ))}
  </View>
)

/** For whoever oversees the work: who has a ticket, how far he is, and a way to give it to somebody. */
export function ItemFooterMonitor({ ticket, onTask, onDispatch }: TicketProps & { onDispatch: () => void }) {
  const { status, isOwner } = ticket
  const mayDispatch = useAuth().checkAuthority('REORGANIZED_ORDER_DISPATCH')
  if (status === WAIT_DISPATCH && !mayDispatch) return null
  return (
    <>
      <Separator />
      <View style="row wrap items-center gap-8 min-height-28">
        {status === WAIT_DISPATCH ? (
          <View style="flex-1 row justify-end">
            <DispatchButton onPress={onDispatch} />
          </View>
        ) : (
          <Text style="text-12 text-2">{`责任人：${handlerName(ticket)}`}</Text>
        )}
        {status !== WAIT_HANDLE ? null : isOwner ? (
          <TicketTasks ticket={ticket} onTask={onTask} />
        ) : (
          <TaskStates ticket={ticket} />
        )}
      </View>
    </>
  )
}
