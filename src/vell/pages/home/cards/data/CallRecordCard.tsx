import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { PhoneCallButton } from '@/pages/merchant'
import type { Id, Sparse } from '@/services/apis/types'
import type { CardProps } from '../cardView'
import { plant, useViewPoint } from '../plant'

type CallRecord = Sparse<{
  pickupLocation: string
  requireDeviceDesc: string
  privateNumber: string
  leadsInfoId: Id
  customerPhoneSuffix: string
  dateTime: string
  callDetail: Sparse<{ callStatus: number; callStatusDesc: string; hasCallBack: boolean }>
}>

const MISSED = 1

/** A customer has called, and can be called back. */
export function CallRecordCard({ data, inHome, style }: CardProps<CallRecord>) {
  useViewPoint('new_home_call_record_sw', data)
  if (!data) return null

  const { privateNumber, leadsInfoId, callDetail } = data
  const isMissed = callDetail?.callStatus === MISSED
  const track = () =>
    plant('new_home_callback_card_call_ck', 'click-static', {
      number: privateNumber,
      bizContentId: leadsInfoId,
      ...data,
    })
  return (
    <Card style={css('gap-4', inHome && style)}>
      <Text style="text-15 text-500">
        {[data.pickupLocation, data.requireDeviceDesc].filter(Boolean).join(' ') || '-'}
      </Text>
      <View style="row items-center gap-8">
        <Text style={css('flex-1 text-16 text-din', isMissed && 'text-danger')}>{privateNumber || '-'}</Text>
        <PhoneCallButton
          type="secondary"
          size="xs"
          IconLeft={IconPhoneFilled}
          leadsInfoId={leadsInfoId}
          callType="callback"
          onPress={track}
        >
          立即拨打
        </PhoneCallButton>
      </View>
      <Text style="text-12 text-2">{`客户尾号${data.customerPhoneSuffix ?? ''}`}</Text>
      <Text style="text-12 text-2">
        {[data.dateTime, callDetail?.callStatusDesc].filter(Boolean).join(' ')}
        {isMissed ? '｜' : null}
        {isMissed ? (
          <Text style={callDetail?.hasCallBack ? undefined : 'text-danger'}>
            {callDetail?.hasCallBack ? '已回拨' : '未回拨'}
          </Text>
        ) : null}
      </Text>
    </Card>
  )
}
