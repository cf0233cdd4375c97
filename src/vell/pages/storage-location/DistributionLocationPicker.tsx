import { useState } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconCheck } from '@/kit/icons/IconCheck'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ExistingPlace } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'

/** The server's type of storage places, the merchant's own and others. */
const STORAGE = 2

const tabs = [
  { name: 'selfWarehouses', label: '我方仓库' },
  { name: 'otherWarehouses', label: '其他存放地' },
] as const

type RowProps = {
  place: ExistingPlace
  title: string
  isChosen: boolean
  isTaken: boolean
  onPress: () => void
}

const PlaceRow = ({ place, title, isChosen, isTaken, onPress }: RowProps) => (
  <Touchable
    role="radio"
    aria-checked={isChosen}
    disabled={isTaken}
    style={css(
      'row items-center gap-8 ph-12 pv-12 border-bottom-0.5 border-line-1',
      isTaken && 'opacity-0.6',
    )}
    onPress={onPress}
  >
    <View style="flex-1 gap-4">
      <Text style={css('text-500', isChosen && 'text-primary')}>{title}</Text>
      {place.address ? <Text style="text-12 text-2">{place.address}</Text> : null}
    </View>
    {isChosen ? <IconCheck width={20} height={20} style={css('text-primary')} /> : null}
  </Touchable>
)

/** Where machines go that leave a site. */
export default function DistributionLocationPicker({
  navigation,
  route,
}: ScreenProps<'/storage-location/distribution-picker'>) {
  const { defaultValue, customerOrderId, noticeTicketId, event, excludeIds } = route.params ?? {}
  const { state } = useStore()
  const { data, phase, refresh } = useRequest(Apis.storageLocation.acn.existList, {
    query: { merchantId: state.userExtra?.merchantId, customerOrderId },
  })
  const [tab, setTab] = useState<(typeof tabs)[number]['name']>('selfWarehouses')
  const [chosenId, setChosenId] = useState(defaultValue?.locationId)
  const places = listOf(data?.[tab])
  const answer = useAnswer(navigation)
  const { submit } = useSubmit(Apis.distribution.acn.getLocationDevice, {
    onDone: (destination) => event && answer(event, { ...destination }),
  })

  return (
    <Page>
      <Header />
      <View style="row flex-1">
        <View role="tablist" style="width-100 bg-fill-1">
          {tabs.map(({ name, label }) => (
            <Touchable
              key={name}
              role="tab"
              aria-selected={name === tab}
              style={css('height-48 items-center justify-center', name === tab && 'bg-white')}
              onPress={() => setTab(name)}
            >
              <Text style={css('text-14', name === tab && 'text-primary text-500')}>{label}</Text>
            </Touchable>
          ))}
        </View>
        <ScrollArea style="flex-1 bg-white">
          {places.length ? null : <EmptyStatus phase={phase} retry={refresh} />}
          {places.map((place, row) => (
            <PlaceRow
              key={place.id ?? row}
              place={place}
              title={`${tab === 'otherWarehouses' ? `存放地${row + 1}:` : ''}${place.name ?? ''}`}
              isChosen={isSameId(place.id, chosenId)}
              isTaken={listOf(excludeIds).some((id) => isSameId(id, place.id))}
              onPress={() => setChosenId(place.id)}
            />
          ))}
        </ScrollArea>
      </View>
      <Footer>
        <Button
          size="xxl"
          onPress={() => submit({ locationId: chosenId, locationType: STORAGE, noticeTicketId })}
        >
          确认
        </Button>
      </Footer>
    </Page>
  )
}
