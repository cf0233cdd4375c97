/*
 * Tries the list with 10,000 rows handed over at once and with loaders that bring pages, fail or
 * find nothing. The chosen name decides: if `loaders` has an entry for it, the list gets a query
 * and that loader, otherwise it gets the whole array as `data`. Two buttons drive the list through
 * its ref, to jump to a row and to refresh.
 */
import { useRef, useState } from 'react'
import { sleep } from '@/services/sleep'
import { Badge } from '../Badge'
import { Button } from '../Button'
import { Card } from '../Card'
import { List } from '../List'
import type { ListHandle } from '../List'
import { Text } from '../Text'
import type { OnRequest } from '../hooks/usePagedList'
import { View } from '../View'
import { Choices } from './Choices'

type Machine = { id: number; name: string; isRented: boolean }

const pageSize = 20
/**
 * The numbers are padded to five digits, so 7 reads 00007. Every third machine, from 0 on, has the
 * other name, and every fourth counts as rented.
 */
const machines: Machine[] = Array.from({ length: 10_000 }, (_, id) => ({
  id,
  name: `${id % 3 ? '剪叉式高空作业平台' : '曲臂式高空作业平台'} ${String(id).padStart(5, '0')}`,
  isRented: id % 4 === 0,
}))

/**
 * The undefined in the type is meant: looking up '一万行' finds no loader.
 */
const loaders: { [name: string]: OnRequest<Machine> | undefined } = {
  // Pages count from 1: page 1 takes rows 0 to 19, page 2 rows 20 to 39. Page 500 ends at 10,000,
  // which is no longer below the length, so loading stops there.
  全部: async ({ page, setData, setHasMore }) => {
    await sleep(300)
    setData(machines.slice((page - 1) * pageSize, page * pageSize))
    setHasMore(page * pageSize < machines.length)
  },
  // Throws before any data is set, so the 40 rows of the first two pages are not replaced by this
  // call. It reports more rows each time, without which page 3 would not be asked for.
  第三页失败: async ({ page, setData, setHasMore }) => {
    if (page === 3) throw new Error('网络异常，请稍后再试')
    setData(machines.slice((page - 1) * pageSize, page * pageSize))
    setHasMore(true)
  },
  都失败: () => Promise.reject(new Error('网络异常，请稍后再试')),
  没有数据: async ({ setData }) => setData([]),
}

function MachineCard({ item }: { item: Machine }) {
  return (
    <Card onPress={() => undefined}>
      <View style="row items-center justify-between">
        <Text style="text-16 text-500">{item.name}</Text>
        <Badge color={item.isRented ? 'green' : 'grey'}>{item.isRented ? '在租' : '在库'}</Badge>
      </View>
      <Text style="text-2 text-12 mt-4">设备编号 ZL-{item.id}</Text>
      {item.id % 5 ? null : <Text style="text-3 text-12 mt-4">上次保养 2026-11-08，下次保养还有 12 天</Text>}
    </Card>
  )
}

export function Lists() {
  // Has to match the first option below and must not become a key of `loaders`.
  const [name, setName] = useState('一万行')
  const onRequest = loaders[name]
  const list = useRef<ListHandle>(null)
  return (
    <View style="flex-1">
      <View style="row wrap gap-8 ph-12 pt-12">
        <Choices options={['一万行', ...Object.keys(loaders)]} value={name} onChange={setName} />
        <Button
          size="xs"
          type="fourth"
          onPress={() => list.current?.scrollToIndex({ index: 500, viewPosition: 0.5 })}
        >
          第 500 行
        </Button>
        <Button size="xs" type="fourth" onPress={() => list.current?.refresh()}>
          刷新
        </Button>
      </View>
      <List
        ref={list}
        {...(onRequest ? { query: { name }, onRequest } : { data: machines })}
        keyExtractor={(machine) => String(machine.id)}
        renderItem={MachineCard}
      />
    </View>
  )
}
