import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { LabelValues } from '@/kit/LabelValues'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import type { ClueParty, ClueRecord } from '@/services/apis/types'
import { devices } from '@/services/devices'

const isOf = (side: 'INITIATOR' | 'RECEIVER', { transferDisplayStatus }: ClueRecord) =>
  transferDisplayStatus === `${side}_TRANSFERRED` || transferDisplayStatus === `${side}_TRANSFER_RECEIVING`

function SalesPerson({ party: { salesBdName, salesBdPhone } }: { party: ClueParty }) {
  if (!salesBdPhone) return <Text>{salesBdName || '-'}</Text>
  return (
    <Button
      type="flat"
      textStyle="text-14 text-1"
      hitSlop={8}
      IconRight={IconPhoneFilled}
      onPress={() => devices.tel(salesBdPhone)}
    >
      {`${salesBdName ?? ''} ${salesBdPhone}`}
    </Button>
  )
}

/** The other store, once a lead was given to one or came from one. */
export function TransferCard({ clue }: { clue: ClueRecord }) {
  const isGiven = isOf('INITIATOR', clue)
  if (!isGiven && !isOf('RECEIVER', clue)) return null
  const party = (isGiven ? clue.transferReceiver : clue.transferInitiator) ?? {}
  return (
    <Card style="gap-12">
      <Title>{isGiven ? '转派接收方跟进情况' : '转派发起方'}</Title>
      <LabelValues
        alignment="justify"
        data={[
          { label: '维护门店：', value: party.storeName },
          { label: '维护客BD：', value: <SalesPerson party={party} /> },
          isGiven && { label: '签约状态：', value: party.signStatus },
        ]}
      />
    </Card>
  )
}
