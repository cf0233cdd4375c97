import { Keyboard } from 'react-native'
import { css, styleVariables } from '@/kit/css'
import { List } from '@/kit/List'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Phase } from '@/kit/ListStatus'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import type { AddressRecord } from '@/services/apis/types'
import { NoPlaces } from './NoPlaces'
import { PlaceRow } from './PlaceRow'

type Props = {
  keyword: string
  results?: AddressRecord[]
  phase: Phase
  retry: () => void
  onChoose: (place: AddressRecord) => void
}

/** Lies over map and list while the user searches. */
export const SearchLayer = ({ keyword, results = [], phase, retry, onChoose }: Props) => (
  <View style="absolute top-0 bottom-0 left-0 right-0">
    <View
      aria-label="关闭搜索"
      style={css('absolute top-0 bottom-0 left-0 right-0', { backgroundColor: `${styleVariables.color1}66` })}
      onPress={Keyboard.dismiss}
    />
    {keyword ? (
      <List
        data={results}
        style="bg-white"
        keyboardDismissMode="on-drag"
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => <PlaceRow place={item} keyword={keyword} onPress={() => onChoose(item)} />}
        ListEmptyComponent={
          phase === 'idle' ? (
            <NoPlaces advice="可以使用其它关键字查询" />
          ) : (
            <EmptyStatus phase={phase} retry={retry} />
          )
        }
      />
    ) : null}
  </View>
)
