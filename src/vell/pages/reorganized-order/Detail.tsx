import { LineTile } from '@/components/business/costs/LineTile'
import { useAuth } from '@/components/business/session/useAuth'
import { RecordButton } from '@/kit/RecordButton'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { HeldId, ReorganizeTicketItem } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { CheckResultCard } from './parts/CheckResultCard'
import { ItemBody } from './parts/ItemBody'
import { StatusHeader } from './parts/StatusHeader'
import { useTicketActions } from './parts/useTicketActions'

const { status: statuses, opType } = constants.reorganizedOrder

const load = async (query: { reorganizeTicketId: HeldId }) =>
  (await Apis.reorganizedOrder.detail(query)) ?? {}

/** A machine that is made ready: who does it, and what has come out so far. */
export default function Detail({ route }: ScreenProps<'/reorganized-order/detail'>) {
  const { checkAuthority } = useAuth()
  const reorganizeTicketId = route.params?.reorganizeTicketId
  const {
    data: ticket,
    phase,
    refresh,
    renew,
  } = useRequest(load, {
    query: { reorganizeTicketId },
    reloadOn: ['H5_REFRESH_REORGANIZED_ORDER'],
  })
  const { begin, dispatch, sheets } = useTicketActions(renew)

  const isToDispatch =
    ticket?.status === statuses.WAIT_DISPATCH && checkAuthority('REORGANIZED_ORDER_DISPATCH')

  const scan = (item: ReorganizeTicketItem) => {
    const isCleaning = item.opType === opType.CLEAN
    omega.onEvent(isCleaning ? 'bus_roginfor_inforbutton2_ck' : 'bus_roginfor_inforbutton3_ck')
    if (ticket) begin(ticket, item)
  }
  const openDispatch = () => {
    omega.onEvent('bus_roginfor_inforbutton1_ck')
    if (ticket) dispatch(ticket)
  }

  return (
    <Page>
      <Header />
      {ticket ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <StatusHeader ticket={ticket} />
          <Card style="gap-12">
            <ItemBody ticket={ticket} />
            {ticket.cause ? (
              <LineTile title={ticket.cause.text} photos={ticket.cause.photos ?? undefined}>
                <Text style="text-14 text-2">{ticket.cause.remark}</Text>
              </LineTile>
            ) : null}
            {ticket.status === statuses.WAIT_DISPATCH ? null : (
              <Text style="text-14 text-2">{`责任人：${ticket.processorName || '-'}`}</Text>
            )}
          </Card>
          {[opType.CLEAN, opType.CHECK].map((type) => (
            <CheckResultCard key={type} ticket={ticket} opType={type} onScan={scan} />
          ))}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
      {isToDispatch ? (
        <Footer>
          <RecordButton size="xxl" onPress={openDispatch}>
            派工
          </RecordButton>
        </Footer>
      ) : null}
      {sheets}
    </Page>
  )
}
