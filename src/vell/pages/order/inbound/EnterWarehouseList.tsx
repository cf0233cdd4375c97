import { useRef } from 'react'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { PressBox } from '@/kit/PressBox'
import { RecordButton } from '@/kit/RecordButton'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { push } from '@/services/context'
import { numberOf } from '@/services/numberOf'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { InboundGroupCard } from './InboundGroupCard'
import { isAllVerified, verifiedCount } from './inboundRules'
import type { Ticket } from './inboundRules'
import { SignSheet } from './SignSheet'
import { useInbound } from './useInbound'

const nothing: Ticket = { groups: [] }

/** Signs for the machines of an exit that are back in the warehouse. */
export default function EnterWarehouseDeviceList(props: ScreenProps<'/order/enter-warehouse-list'>) {
  const { navigation, route } = props
  const { noticeId, warehouseTicketId } = route.params ?? {}
  const { ticket = nothing, phase, refresh, renew, scan, remove } = useInbound(noticeId)
  const sheet = useRef<ModalHandle>(null)
  const total = numberOf(ticket.totalCount)
  const signed = numberOf(ticket.signCount)
  const isKnown = ticket !== nothing

  const openSigned = () => push('/webview', { uri: '/warehousing/sign-detail', ticketId: noticeId })
  const search = () => {
    omega.onEvent('rizad_devsign_code_ck')
    void scan()
  }
  return (
    <Page>
      <Header />
      <View style="row items-center gap-12 ph-12 pv-8 bg-white">
        <PressBox
          style="flex-1 row items-center gap-4 min-height-44"
          onPress={signed ? openSigned : undefined}
        >
          <Text style="text-14">
            {`共${isKnown ? total : '-'}台设备，已签收`}
            <Text style="text-14 text-500 text-warning">{isKnown ? signed : '-'}</Text>台
          </Text>
          {signed ? <Chevron /> : null}
        </PressBox>
        <RecordButton
          size="md"
          disabled={!verifiedCount(ticket) || total === signed}
          onPress={() => sheet.current?.show()}
        >
          确认签收
        </RecordButton>
      </View>
      {phase === 'idle' && ticket.groups.length ? (
        <List
          data={ticket.groups}
          renderItem={({ item }) => (
            <InboundGroupCard
              group={item}
              ticketId={ticket.ticketId}
              onDelete={(device) => void remove(item.sellItemId, device)}
            />
          )}
          ListFooterComponent={<View style="height-12" />}
        />
      ) : (
        <View style="flex-1">
          <EmptyStatus phase={phase} shape="cards" retry={refresh} />
        </View>
      )}
      {!isKnown || !isAllVerified(ticket) ? (
        <Footer>
          <Button size="xxl" onPress={search}>
            去验机
          </Button>
        </Footer>
      ) : null}
      <SignSheet
        ref={sheet}
        ticket={ticket}
        noticeId={noticeId}
        warehouseTicketId={warehouseTicketId}
        renew={renew}
        onSigned={() => navigation.goBack()}
      />
    </Page>
  )
}
