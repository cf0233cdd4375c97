import type { Ref } from 'react'
import { Footer } from '@/kit/Footer'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { RecordButton } from '@/kit/RecordButton'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { omega } from '@/services/omega'
import { hasUnsigned, signedGroups, verifiedCount, verifiedIn } from './inboundRules'
import type { Ticket } from './inboundRules'

type Props = {
  ref: Ref<ModalHandle>
  ticket: Ticket
  noticeId: HeldId
  warehouseTicketId: HeldId
  /** Asks the server again what is to be signed for. */
  renew: () => unknown
  /** The machines are signed for. */
  onSigned: () => void
}

/** What is about to be signed for, to be confirmed once more. */
export function SignSheet({ ref, ticket, noticeId, warehouseTicketId, renew, onSigned }: Props) {
  const { submit, isSending } = useSubmit(Apis.order.enterExitNotice.signDevices, {
    success: (isDone) => (isDone ? '提交成功' : undefined),
    renew() {
      eventEmitter.emit('refresh:list:order', { page: 'exit' })
      renew()
    },
    onDone: (isDone) => (isDone ? onSigned() : eventEmitter.emit('hide:modal')),
  })
  const sign = () => {
    omega.onEvent('rizad_devsign_right_ck')
    void submit({
      noticeTicketId: noticeId,
      wareHouseTicketDevices: signedGroups(ticket),
      warehouseTicketId,
    })
  }
  return (
    <ModalBottom ref={ref} title="签收设备">
      <ScrollArea style="max-height-500" contentContainerStyle="ph-16 pb-12">
        <Text style="text-14 text-2 pv-12">以下为本次签收的设备</Text>
        <Separator />
        {ticket.groups.map((group, index) => (
          <View key={index}>
            <View style="row gap-12 pv-12">
              <Text style="flex-1 text-14">{group.sellItemName}</Text>
              <View style="items-end gap-4">
                {verifiedIn(group).map(({ deviceInstanceId, deviceNo }) => (
                  <Text key={deviceInstanceId} style="text-14 text-500">
                    {deviceNo}
                  </Text>
                ))}
              </View>
            </View>
            <Separator />
          </View>
        ))}
      </ScrollArea>
      <Footer>
        <RecordButton size="xxl" disabled={!hasUnsigned(ticket)} loading={isSending} onPress={sign}>
          {`确认签收（${verifiedCount(ticket)}台）`}
        </RecordButton>
      </Footer>
    </ModalBottom>
  )
}
