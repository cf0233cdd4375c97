import { useState } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { limitText } from '@/components/business/machine/limitText'
import { PropertyCard } from '@/components/business/machine/PropertyCard'
import { useStorageScope } from '@/components/business/machine/useStorageScope'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { EmptyStatus } from '@/kit/ListStatus'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { ask } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { loadAssets, stillOffered, toggled } from './assets'

/** The machines to move, out of those around the place that they leave. */
export default function PropertyPicker({
  navigation,
  route,
}: ScreenProps<'/device-transfer/property-picker'>) {
  const { list, position, distanceLimit } = route.params ?? {}
  const scope = useStorageScope()
  const { data, phase, refresh } = useRequest(loadAssets, {
    query: { lat: position?.lat, lng: position?.lng, ...scope },
    isLoading: true,
  })
  const [picked, setPicked] = useState(() => listOf(list))
  const chosen = data ? stillOffered(picked, data) : picked
  const answer = useAnswer(navigation)
  const guarded = useSingleFlight()

  const confirm = async () => {
    const far = chosen.filter(({ outDistance }) => outDistance).map(({ factoryNo }) => factoryNo)
    const text = `所选调出位置与设备${far.join(',')}超过${limitText(distanceLimit)}，确认是否选择设备`
    if (far.length && !(await ask({ title: '提醒', text }))) throw new Error()
    answer('pick:property', chosen)
  }

  return (
    <Page>
      <Header />
      <List
        style="flex-1 bg-white"
        data={data}
        keyExtractor={({ id }) => String(id)}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={<EmptyStatus phase={phase} retry={refresh} />}
        renderItem={({ item }) => {
          const isChosen = chosen.some(({ id }) => isSameId(id, item.id))
          return (
            <Touchable
              role="checkbox"
              aria-checked={isChosen}
              style="row items-center gap-12 ph-12 bg-white"
              onPress={() => setPicked(toggled(chosen, item))}
            >
              <ChoiceMark isChecked={isChosen} isSquare />
              <PropertyCard data={item} style="flex-1" />
            </Touchable>
          )
        }}
      />
      <Footer style="row items-center">
        <View style="flex-1">
          <Text>
            已选 <Text style="text-primary text-500">{chosen.length}</Text> 台设备
          </Text>
        </View>
        <Button size="xl" disabled={!chosen.length} onPress={() => guarded(confirm)}>
          下一步
        </Button>
      </Footer>
    </Page>
  )
}
