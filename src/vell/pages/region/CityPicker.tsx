import { useState } from 'react'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { findCities } from './rules'

/** Answers with "change:city". */
export default function CityPicker({ navigation }: ScreenProps) {
  const { data, phase, refresh } = useRequest(Apis.common.area.cityFirstLetterList, { staleTime: Infinity })
  const groups = listOf(data)
  const answer = useAnswer(navigation)
  const [text, setText] = useState('')
  const rows = findCities(groups, text).flatMap(({ prefix, list }) => [prefix, ...list])

  return (
    <Page>
      <Header />
      <SearchBar placeholder="请输入城市名称进行搜索" onSearch={setText} />
      <List
        data={rows}
        ItemSeparatorComponent={Separator}
        keyExtractor={(row) => (typeof row === 'string' ? row : `${row.code}`)}
        renderItem={({ item }) =>
          typeof item === 'string' ? (
            <View style="ph-12 pt-12 pb-4">
              <Text role="heading" style="text-12 text-3">
                {item}
              </Text>
            </View>
          ) : (
            <Touchable
              style="ph-12 min-height-48 justify-center bg-white"
              onPress={() => answer('change:city', item)}
            >
              <Text highlightedTexts={[text]} style="text-16 text-1">
                {item.name}
              </Text>
            </Touchable>
          )
        }
        ListEmptyComponent={
          groups.length ? <Empty>没有找到相关城市</Empty> : <EmptyStatus phase={phase} retry={refresh} />
        }
      />
    </Page>
  )
}
