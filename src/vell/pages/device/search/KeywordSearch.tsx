import { useRef, useState } from 'react'
import type { ReactNode } from 'react'
import { FilterSearch } from '@/components/business/filter/FilterSearch'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Separator } from '@/kit/Separator'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'

type Props<Row> = {
  placeholder: string
  load: (keyword: string) => Promise<Row[] | null>
  renderRow: (row: Row, keyword: string) => ReactNode
  onPick: (row: Row) => void
}

/** Finds rows by a keyword. They stay in sight until others come. */
export function KeywordSearch<Row>({ placeholder, load, renderRow, onPick }: Props<Row>) {
  const [keyword, setKeyword] = useState('')
  const [rows, setRows] = useState<Row[]>([])
  const [isFailed, setIsFailed] = useState(false)
  const latest = useRef(0)

  const search = async (text: string) => {
    setKeyword(text)
    const call = ++latest.current
    if (!text) return setIsFailed(false)
    const reply = await load(text).catch(() => undefined)
    if (call !== latest.current) return
    setIsFailed(reply === undefined)
    if (reply !== undefined) setRows(listOf(reply))
  }
  return (
    <Page>
      <Header>
        <View style="row">
          <FilterSearch
            autoFocus
            placeholder={placeholder}
            onChange={({ value }) => void search(value.trim())}
          />
        </View>
      </Header>
      <List
        data={rows}
        keyExtractor={(_, index) => String(index)}
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => (
          <Touchable
            style="ph-12 pv-12 gap-4 bg-white min-height-44 justify-center"
            onPress={() => onPick(item)}
          >
            {renderRow(item, keyword)}
          </Touchable>
        )}
        ListEmptyComponent={
          <EmptyStatus phase={isFailed ? 'failed' : 'idle'} retry={() => void search(keyword)} />
        }
      />
    </Page>
  )
}
