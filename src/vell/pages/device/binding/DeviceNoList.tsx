import { useState } from 'react'
import { SearchBar } from '@/components/business/fields/SearchBar'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { Apis } from '@/services/apis'
import type { UnlabelledDevice } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { factoryNoOf, withNumber } from './binding'

const numbersOf = (machine: UnlabelledDevice) =>
  [machine.selfNo, factoryNoOf(machine) || '-'].filter(Boolean).join('-')

/** The machines without a label, to choose the one that gets the scanned one. */
export default function DeviceNoList({ navigation, route }: ScreenProps<'/device/num-list'>) {
  const { factoryNo } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.device.getNoQrcodeDeviceInstances, {
    query: { factoryNo: factoryNo ?? undefined },
    refreshOnWindowFocus: true,
  })
  const [text, setText] = useState('')
  const answer = useAnswer(navigation)

  return (
    <Page>
      <Header />
      <SearchBar placeholder="输入设备出厂编号或自编号搜索" onSearch={setText} />
      <List
        data={withNumber(listOf(data), text)}
        keyExtractor={({ id }) => String(id)}
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => (
          <Touchable
            style="row items-center gap-12 min-height-52 ph-12 pv-8 bg-white"
            onPress={() => answer('SELECT_FACTORY', item)}
          >
            <Text highlightedTexts={[text.trim()]} style="flex-1 text-16">
              {numbersOf(item)}
            </Text>
            <Text style="text-2 max-width-40%">{item.warehouseName}</Text>
          </Touchable>
        )}
        ListEmptyComponent={<EmptyStatus phase={phase} retry={refresh} />}
        ListFooterComponent={
          data ? (
            <>
              <Separator />
              <Text style="text-12 text-2 text-center pv-16">已经到底了</Text>
            </>
          ) : null
        }
      />
    </Page>
  )
}
