import { useState } from 'react'
import { FlatList } from 'react-native'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { useRecords, type LogRecord, type RequestRecord } from './records'

type Row = { id: number; time: number; mark: string; isBad: boolean; title: string; details: string }

const fromRequest = (record: RequestRecord): Row => ({
  id: record.id,
  time: record.time,
  mark: record.status ? `${record.method} ${record.status} ${record.duration}ms` : `${record.method} ...`,
  isBad: record.isFailed,
  title: record.url.replace(/^https?:\/\/[^/]+/, ''),
  details: [record.url, record.sent, record.received].filter(Boolean).join('\n\n'),
})

const fromLog = ({ id, time, level, text }: LogRecord): Row => ({
  id,
  time,
  mark: level,
  isBad: level === 'error',
  title: text.split('\n')[0] ?? '',
  details: text,
})

const clock = (time: number) => new Date(time).toTimeString().slice(0, 8)

function RecordRow({ row }: { row: Row }) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <Touchable
      aria-expanded={isOpen}
      style="ph-16 pv-10 border-bottom-0.5 border-line-1 border-solid"
      onPress={() => setIsOpen(!isOpen)}
    >
      <View style="row justify-between">
        <Text style={css('text-12 text-500', row.isBad ? 'text-danger' : 'text-success')}>{row.mark}</Text>
        <Text style="text-3 text-12 text-din">{clock(row.time)}</Text>
      </View>
      <Text numberOfLines={isOpen ? undefined : 2} selectable={isOpen} style="text-1 text-13 mt-2">
        {isOpen ? row.details : row.title}
      </Text>
    </Touchable>
  )
}

/** The newest first; a press shows all of a record. */
export function RecordList({ kind }: { kind: 'requests' | 'logs' }) {
  const { requests, logs } = useRecords()
  return (
    <FlatList
      data={kind === 'requests' ? requests.map(fromRequest) : logs.map(fromLog)}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <RecordRow row={item} />}
      ListEmptyComponent={<Empty>暂无记录</Empty>}
    />
  )
}
