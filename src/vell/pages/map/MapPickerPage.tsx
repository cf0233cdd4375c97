import { useState } from 'react'
import { MapPicker } from '@/components/business/map/MapPicker'
import { isSamePlace, positionOf } from '@/components/business/map/places'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { AddressRecord } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import type { ScreenProps } from '@/services/routes'

/** Lets the user choose a place on the map, and tells it to the screen that asked. */
export default function MapPickerPage({ navigation, route }: ScreenProps<'/map/picker'>) {
  const given = route.params?.defaultValue
  const [place, setPlace] = useState<AddressRecord>(given ?? {})
  const [isPending, setIsPending] = useState(false)

  // A choice of the place at which the map opened keeps all that was known of that place.
  const choose = (value: AddressRecord) =>
    setPlace(given && isSamePlace(positionOf(value), positionOf(given)) ? given : value)

  const confirm = () => {
    eventEmitter.emit('pick:map', { value: place })
    navigation.goBack()
  }

  return (
    <Page>
      <Header
        Right={
          <Button type="flat" disabled={isPending} onPress={confirm}>
            确定
          </Button>
        }
      />
      <MapPicker
        defaultPosition={given && { longitude: given.lng, latitude: given.lat }}
        onChange={({ value }) => choose(value)}
        onPending={setIsPending}
      />
      <Footer />
    </Page>
  )
}
