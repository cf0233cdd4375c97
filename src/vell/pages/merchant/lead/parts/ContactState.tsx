import { Text } from '@/kit/Text'
import type { LeadRecordItem } from '@/services/apis/types'
import { CallLine, isConnected, isPlaced } from './CallLine'
import { ContactTimeReminder } from './ContactTimeReminder'
import { sinceMissedCall, sincePublished } from './timeTexts'

const cancelled = 99
const machineFound = 3

type Props = { lead: LeadRecordItem; inHome: boolean }

/** The latest call about a taken lead, or that there has been none yet. */
export function ContactState({ lead, inHome }: Props) {
  const { phoneCard: call, serverCurrentTime } = lead
  if (!call) return <NotCalled lead={lead} inHome={inHome} />
  if (inHome) {
    return (
      <Text>
        {isPlaced(call) ? '上次呼叫未接通，建议尝试再拨' : sinceMissedCall(call.dateTime, serverCurrentTime)}
      </Text>
    )
  }
  return (
    <>
      <Text style="text-500">
        最近通话：
        <Text style={isConnected(call) ? 'text-1' : 'text-danger'}>{call.virtuallyPhone || '-'}</Text>
      </Text>
      <CallLine call={call} />
    </>
  )
}

function NotCalled({ lead, inHome }: Props) {
  const { tipsInfo, issuedTime, serverCurrentTime } = lead
  const hasFoundOne = lead.b2cLeadsStatus === cancelled && lead.leadsCancelType === machineFound
  const type = tipsInfo?.tipsType
  return (
    <>
      <Text style="text-500">{hasFoundOne ? '客户已找到设备' : '您还没有与客户联系'}</Text>
      {inHome ? <Text style="text-12 text-2">{sincePublished(issuedTime, serverCurrentTime)}</Text> : null}
      {type === 1 || type === 2 ? (
        <ContactTimeReminder targetTime={tipsInfo?.suggestTime} currentTime={serverCurrentTime} />
      ) : type === 3 ? (
        <Text style="text-12 text-2">已超出联系时效</Text>
      ) : null}
    </>
  )
}
