import { Authenticator } from '@/components/business/session/Authenticator'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import type { ReorganizeTicket, ReorganizeTicketItem } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { ItemStatus } from './ItemStatus'
import { isFinished } from './ticketTexts'

const { opType, status } = constants.reorganizedOrder

export const buttonTextConfig = {
  [opType.CLEAN]: { code: 'REORGANIZED_ORDER_CLEAN', text: '清洗设备' },
  [opType.CHECK]: { code: 'REORGANIZED_ORDER_CHECK', text: '检查设备' },
}

const buttonOf = ({ opType: type }: ReorganizeTicketItem) =>
  type === opType.CLEAN || type === opType.CHECK ? buttonTextConfig[type] : undefined

export type TicketProps = {
  ticket: ReorganizeTicket
  /** Begins with one of the ticket's tasks. */
  onTask: (item: ReorganizeTicketItem) => void
}

function TaskButton({ item, onTask }: { item: ReorganizeTicketItem } & Pick<TicketProps, 'onTask'>) {
  const button = buttonOf(item)
  if (!button) return null
  const begin = () => {
    omega.onEvent(item.opType === opType.CLEAN ? 'bus_roglist_cardbutton2_ck' : 'bus_roglist_cardbutton3_ck')
    onTask(item)
  }
  return (
    <Authenticator code={button.code}>
      <Button size="sm" type="secondary" onPress={begin}>
        {button.text}
      </Button>
    </Authenticator>
  )
}

/** What is done of a ticket, and the ways to what is left. */
export function TicketTasks({ ticket, onTask }: TicketProps) {
  const items = listOf(ticket.items)
  const finished = items.filter(isFinished)
  const open = items.filter((item) => !isFinished(item))
  return (
    <>
      {finished.map((item, index) => (
        <ItemStatus key={item.reorganizeDetailId ?? index} item={item} />
      ))}
      <View style={css('row gap-8', { marginLeft: 'auto' })}>
        {open.map((item, index) => (
          <TaskButton key={item.reorganizeDetailId ?? index} item={item} onTask={onTask} />
        ))}
      </View>
    </>
  )
}

/** For whoever makes machines ready himself. */
export function ItemFooter(props: TicketProps) {
  if (props.ticket.status !== status.WAIT_HANDLE) return null
  return (
    <>
      <Separator />
      <View style="row wrap items-center gap-8 min-height-28">
        <TicketTasks {...props} />
      </View>
    </>
  )
}
