import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { RecordButton } from '@/kit/RecordButton'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Amount, CollectionTask, HeldId } from '@/services/apis/types'
import { todayText } from '@/services/dates'
import { eventEmitter } from '@/services/events'
import { money } from '@/services/money'
import type { ScreenProps } from '@/services/routes'
import { openCollecting, suggestionOf } from './collecting'

type Values = { estimateRentEndTime?: string }

const fields: FieldDescriptor<Values>[] = [
  {
    name: 'estimateRentEndTime',
    label: '预计租赁到期日',
    type: 'pickerDateTime',
    mode: 'date',
    format: 'YYYY-MM-DD',
    afterDate: todayText,
    placeholder: '请选择年月日',
    layout: 'horizontal',
    required: true,
    tellsAgain: true,
  },
]

/** The sum to collect; undefined until it is known how much was paid ahead, or the customer would pay that twice. */
const suggest = (total: Amount | null | undefined, task: CollectionTask | null | undefined) =>
  total == null || !task ? undefined : suggestionOf(total, task.prepayBalance)

/** Null where nothing is to be paid now. That does not say that nothing was paid ahead. */
async function loadCollectionTask(query: { relateId: HeldId; relateType: number }) {
  const task = await Apis.projectBilling.checkCollectionTask(query)
  return task && Object.keys(task).length ? task : null
}

/** Calculates what a customer should pay ahead to rent until a certain day, and leads on to collecting it. */
export default function CalcPrepayAmount({ route }: ScreenProps<'/league-order/detail/calc-prepay-amount'>) {
  const { orderId } = route.params ?? {}
  const isStillFocused = useIsStillFocused()
  const form = useRef<SchemaFormHandle<Values>>(null)
  const [endDate, setEndDate] = useState<string>()

  const {
    data: task,
    phase,
    refresh: loadTask,
  } = useRequest(loadCollectionTask, {
    query: { relateId: orderId, relateType: 1 },
    refreshOnWindowFocus: true,
  })
  const { data: runOut } = useRequest(Apis.projectBilling.prepayRunOutTips, {
    query: { orderId },
    manual: !orderId,
    refreshOnWindowFocus: true,
    isBeside: true,
  })
  // Another day needs another sum, so the old one disappears as soon as the day changes.
  const estimate = useRequest(Apis.projectBilling.calcPrepayAmount, {
    query: { orderId, estimateRentEndTime: `${endDate} 23:59:59` },
    manual: !endDate,
    refreshOnWindowFocus: true,
  })
  const total = estimate.data?.estimatePayAmount
  const suggestion = suggest(total, task)

  const pick = ({ estimateRentEndTime }: Values) =>
    estimateRentEndTime === endDate ? void estimate.refresh() : setEndDate(estimateRentEndTime)

  const { submit: collect } = useSubmit(
    async () => {
      const sum = total ?? (await estimate.refresh())?.estimatePayAmount
      const amount = suggest(sum, task === undefined ? await loadTask() : task) ?? '-'
      return { orderId, amount, funds: await Apis.leagueOrder.availablePaymentList({ orderId }) }
    },
    {
      validate: () => form.current?.validateFields(),
      onDone(collection) {
        eventEmitter.emit('refresh:prepay-amount-list')
        if (isStillFocused()) void openCollecting(collection)
      },
    },
  )

  /** Null for a sum that the order does not have, undefined while the sums are still unknown. */
  const known = (amount: Amount | null | undefined) => (task === undefined ? undefined : (amount ?? null))
  const sum = { phase, format: money.print, missing: '0.00', unit: '元', style: 'text-20 text-600' } as const
  const result = { phase: estimate.phase, unit: '元', style: 'text-16 text-1' } as const
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card>
          <View style="row">
            <View style="flex-1 gap-4">
              <Text style="text-12 text-2">本单预付余额</Text>
              <Figure
                {...sum}
                missing={task === null ? '-' : sum.missing}
                value={known(task?.prepayBalance)}
              />
            </View>
            <View style="flex-1 gap-4">
              <Text style="text-12 text-2">本单待付款金额</Text>
              <Figure {...sum} value={known(task?.payAmount)} />
            </View>
          </View>
          <View
            style={css('width-10 height-10 ml-24 mt-8 mb--5 bg-fill-1', { transform: [{ rotate: '45deg' }] })}
          />
          <Tile style="gap-4">
            <View style="row items-center justify-between gap-8">
              <Text style="text-14 text-500">预付金额不足</Text>
              <Text style="text-12 text-2">{runOut?.prepaymentRunOutTips}</Text>
            </View>
            <Text
              style="text-12 text-2"
              highlightedTexts={[task?.prepaymentBalanceRate]}
              highlightedStyle="text-danger"
            >
              {task?.prepaymentNotEnoughTips || '-'}
            </Text>
          </Tile>
        </Card>
        <Card style="pv-0">
          <View style="gap-4 pt-12">
            <Title>预付计算器</Title>
            {task?.firstRentStartDate ? (
              <Text
                style="text-12 text-2"
                highlightedTexts={[task.firstRentStartDate]}
                highlightedStyle="text-danger"
              >
                {`本单首次进场起租日为 ${task.firstRentStartDate}`}
              </Text>
            ) : null}
          </View>
          <SchemaForm<Values> ref={form} fields={fields} onValuesChange={(_, values) => pick(values)} />
          <Separator />
          <Row label={<Text style="text-14">预估待付款总额</Text>}>
            <Figure {...result} value={endDate ? total : '-'} />
          </Row>
          <Separator />
          <Row label={<Text style="text-14">建议预收金额</Text>}>
            <Figure
              {...result}
              phase={total === undefined ? estimate.phase : phase}
              value={endDate ? suggestion : '-'}
            />
          </Row>
        </Card>
      </ScrollArea>
      <Footer>
        <RecordButton size="xxl" onPress={() => collect()}>
          生成收款码
        </RecordButton>
      </Footer>
    </Page>
  )
}
