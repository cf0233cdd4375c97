import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Table } from '@/kit/Table'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { TimeRuleRow } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { noticeKinds } from './noticeKinds'
import type { NoticeKind } from './noticeKinds'

const kinds = ['ENTER_NOTICE', 'EXIT_NOTICE'] as const

async function loadRules(): Promise<Record<NoticeKind, (TimeRuleRow | null)[] | null | undefined>> {
  const [ENTER_NOTICE, EXIT_NOTICE] = await Promise.all(
    kinds.map((noticeTicketType) => Apis.performance.enter.limitationRules({ noticeTicketType })),
  )
  return { ENTER_NOTICE, EXIT_NOTICE }
}

/** The hours at which the merchant's machines may come and leave. For a sheet, which it closes. */
export function ModalContentTimeRules() {
  const [kind, setKind] = useState<NoticeKind>('ENTER_NOTICE')
  const { data, phase, refresh } = useRequest(loadRules, { refreshOnWindowFocus: true })
  const rules = listOf(data?.[kind])
  const { word } = noticeKinds[kind]
  return (
    <>
      <View role="tablist" style="row gap-12 pa-12">
        {kinds.map((option) => (
          <Button
            key={option}
            role="tab"
            aria-selected={option === kind}
            size="lg"
            type={option === kind ? 'primary' : 'tertiary'}
            style="flex-1"
            onPress={() => setKind(option)}
          >
            {`${noticeKinds[option].word}规则`}
          </Button>
        ))}
      </View>
      <ScrollArea style="max-height-360">
        <Table
          data={rules}
          cellTextStyle="text-12"
          columns={[
            { title: `${word}日期`, render: 'dateStr', align: 'center' },
            { title: `提交${word}时间`, render: 'timeSlotStr', align: 'center' },
            {
              title: `可选${word}时间范围`,
              width: 188,
              render: ({ timeRangeStr }) => timeRangeStr?.replaceAll(';', '\n'),
            },
          ]}
        />
        {rules.length ? null : <EmptyStatus phase={phase} retry={refresh} />}
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => eventEmitter.emit('hide:modal')}>
          确认
        </Button>
      </Footer>
    </>
  )
}
