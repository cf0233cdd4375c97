/*
 * Lets the user fix a place on the map and hands it back as the screen's answer. PlaceChooser does
 * the searching and reports the chosen place, whether it is still working, and what it found; this
 * screen keeps those results and the name of the city. The city changes in two ways: the user
 * picks one, which also moves the map, or the places found lie in another, which only updates the
 * label. Confirming needs a place with a position and no pending work.
 */
import { useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconCaretDown } from '@/kit/icons/IconCaretDown'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { AddressRecord, City } from '@/services/apis/types'
import { geolocation } from '@/services/geolocation'
import type { ScreenProps } from '@/services/routes'
import { PlaceChooser } from './PlaceChooser'
import type { PlaceChooserHandle } from './PlaceChooser'
import { positionOf } from './places'
import { useAnswer } from '../fields/useAnswer'
import { useAsking } from '../fields/useAsking'

/** Fixes a place on the map. The answer goes to the app's fields and to web pages, each under its event. */
export default function AddressSelector({ navigation, route }: ScreenProps<'/address-selector'>) {
  const start = route.params
  const chooser = useRef<PlaceChooserHandle>(null)
  // Starts with the place passed in, so that it can be confirmed again without a change.
  const [chosen, setChosen] = useState<AddressRecord | undefined>(start)
  const [isPending, setIsPending] = useState(false)
  // Read once, on the first render: the city of the place passed in comes first, then the last
  // known city, then a fixed default. `||` also skips empty texts.
  const [city, setCity] = useState<Pick<City, 'name' | 'code'>>(() => {
    const last = geolocation.getLastestCity()
    return {
      name: start?.cityName || last?.cityName || '北京',
      code: start?.cityCode || last?.cityCode || '110000',
    }
  })

  const askCity = useAsking('change:city', (next) => {
    setCity(next)
    const centre = positionOf(next)
    // A city without a position still changes the label but leaves the map where it is.
    if (centre) chooser.current?.goTo(centre)
  })

  const followCity = ([first]: AddressRecord[]) => {
    // Both parts are required so that the name and the code keep belonging to the same city.
    if (first?.cityName && first.cityCode) setCity({ name: first.cityName, code: first.cityCode })
  }

  const answer = useAnswer(navigation)
  const confirm = () => {
    Keyboard.dismiss()
    // The same place goes out under two event names, the second for web pages. The spread hands
    // over a new object rather than the one in state.
    answer('change:address', { ...chosen }, 'H5_change:address')
  }

  return (
    <Page>
      <Header
        Right={
          <Button type="flat" disabled={isPending || !positionOf(chosen)} onPress={confirm}>
            确认
          </Button>
        }
      />
      <PlaceChooser
        ref={chooser}
        start={positionOf(start) && start}
        searchPlaceholder="搜索地点，异地请先切换城市"
        onChange={setChosen}
        onPending={setIsPending}
        onFound={followCity}
        SearchLeft={
          <Touchable
            aria-label={`切换城市，当前${city.name}`}
            hitSlop={{ top: 12, bottom: 12 }}
            style="row items-center mr-12"
            onPress={() => {
              // Asked before the picker opens, so that the request is in place when a city is
              // chosen there.
              askCity()
              navigation.push('/region/city-picker')
            }}
          >
            <Text numberOfLines={1} style="text-14 text-1 max-width-75">
              {city.name}
            </Text>
            <IconCaretDown width={12} height={12} style={css('text-2 ml-4')} />
          </Touchable>
        }
      />
    </Page>
  )
}
