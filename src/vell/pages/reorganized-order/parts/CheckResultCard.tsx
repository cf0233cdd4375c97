import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ReorganizeTicket, ReorganizeTicketItem } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { buttonTextConfig } from './ItemFooter'
import { openResultPage, taskOf } from './makeReadyPages'
import { isFinished } from './ticketTexts'

const { WAIT_HANDLE } = constants.reorganizedOrder.status

const faultsText = (count: number) => (count > 0 ? `，${count}个异常` : '，无异常')

const texts = {
  CLEAN: { title: '设备清洗结果', empty: '暂无清洗结果', done: () => '清洗完成' },
  CHECK: {
    title: '设备检查结果',
    empty: '暂无检查结果',
    done: (faults: number) => `检查完成${faultsText(faults)}`,
  },
}

type Props = {
  ticket: ReorganizeTicket
  opType: keyof typeof texts
  /** Begins with the task. */
  onScan: (item: ReorganizeTicketItem) => void
}

function Result({ ticket, opType, item }: Omit<Props, 'onScan'> & { item: ReorganizeTicketItem }) {
  const faults = numberOf(item.exceptionNum)
  const Icon = faults ? IconInfoCircleFilled : IconCheckCircleFilled
  return (
    <Tile
      style="row items-center gap-8"
      onPress={() => openResultPage(taskOf(ticket, item), item.checkRecordId)}
    >
      <Icon width={16} height={16} style={css(faults ? 'text-warning' : 'text-success')} />
      <Text style="flex-1 text-14">{texts[opType].done(faults)}</Text>
      <Text style="text-12 text-2">去查看</Text>
      <Chevron />
    </Tile>
  )
}

/** What came out of a ticket's cleaning or check, or the way to it for whoever has to do it. */
export function CheckResultCard({ ticket, opType, onScan }: Props) {
  const item = listOf(ticket.items).find((row) => row.opType === opType)
  const { title, empty } = texts[opType]
  const isToDo = ticket.status === WAIT_HANDLE && ticket.isOwner
  return (
    <Card style="gap-12">
      <Title role="heading">{title}</Title>
      {!item ? null : isFinished(item) ? (
        <Result ticket={ticket} opType={opType} item={item} />
      ) : (
        <>
          <Tile>
            <Text style="text-14 text-2 text-center">{empty}</Text>
          </Tile>
          {isToDo ? (
            <View style="row justify-end">
              <Button size="sm" type="secondary" onPress={() => onScan(item)}>
                {buttonTextConfig[opType].text}
              </Button>
            </View>
          ) : null}
        </>
      )}
    </Card>
  )
}
