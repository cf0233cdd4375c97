import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { Keyboard } from 'react-native'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Map as MapView } from '@/kit/Map'
import type { MapHandle } from '@/kit/Map'
import type { Position } from '@/kit/map/projection'
import { EmptyStatus } from '@/kit/ListStatus'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import type { AddressRecord } from '@/services/apis/types'
import { geolocation, offerSettings } from '@/services/geolocation'
import { FilterSearch } from '../filter/FilterSearch'
import { RetryBanner } from '../screen/RetryBanner'
import { NamelessPlace } from './NamelessPlace'
import { NoPlaces } from './NoPlaces'
import { PlaceRow } from './PlaceRow'
import { isSamePlace, positionOf, rowsOf } from './places'
import { SearchLayer } from './SearchLayer'
import { usePlaces } from './usePlaces'

/** Where the map opens, and places are searched, while nobody knows where the user is. */
const capital = { latitude: 39.90923, longitude: 116.397428 }

export type PlaceChooserHandle = {
  /** Shows the map there and chooses what lies there. */
  goTo(position: Position): void
}

export type PlaceChooserProps = {
  ref?: Ref<PlaceChooserHandle>
  /** The choice to begin with. */
  start?: AddressRecord
  /** Where the map opens without `start`; without both it opens at the phone's place. */
  startPosition?: Position
  /** Moving the map chooses the place under the pin; otherwise only a tap chooses. */
  followsPin?: boolean
  onChange: (address: AddressRecord) => void
  /** True while the map stands at a place without a name yet: what was chosen before must not be taken. */
  onPending?: (isPending: boolean) => void
  onFound?: (around: AddressRecord[]) => void
  /** The map has come to rest. */
  onCenterChange?: () => void
  /** The user is about to search. */
  onInputFocus?: () => void
  searchPlaceholder?: string
  /** Left of the search box. */
  SearchLeft?: ReactNode
}

/** A map with a pin, the places around it and a search. */
export function PlaceChooser({
  ref,
  start,
  startPosition,
  followsPin = false,
  onChange,
  onPending,
  onFound,
  onCenterChange,
  onInputFocus,
  searchPlaceholder,
  SearchLeft,
}: PlaceChooserProps) {
  const map = useRef<MapHandle>(null)
  const list = useRef<ListHandle>(null)
  /** Where a place just chosen lies: the map may come to rest there before the choice is drawn. */
  const heading = useRef<Position>(undefined)
  const [before] = useState(geolocation.getLastestLocation)
  const [given] = useState(positionOf(start) ?? startPosition)
  const [position, setPosition] = useState(given ?? before ?? undefined)
  const [keyword, setKeyword] = useState('')
  const [isSearching, setIsSearching] = useState(false)
  /** The first letters may come before the search is drawn. */
  const takesLetters = useRef(false)
  const [isMapReady, setIsMapReady] = useState(false)
  const [isLost, setIsLost] = useState(false)

  const found = usePlaces(start, (around) => {
    onFound?.(around)
    list.current?.scrollToOffset({ offset: 0 })
  })
  const { places, results, namePhase, isPending, aroundPhase, searchPhase } = found
  const { locate, choose, leaveChoice, keepChoice, findAround, search } = found
  const { chosen } = places
  const rows = isPending ? places.around : rowsOf(places)
  // The places around the phone are still to come while its position is being looked for.
  const phase = position ? aroundPhase : isLost ? 'idle' : 'loading'

  const told = useRef(start)
  const tellChoice = useEffectEvent(() => {
    if (!chosen || chosen === told.current) return
    told.current = chosen
    onChange(chosen)
  })
  useEffect(() => tellChoice(), [chosen])
  const tellPending = useEffectEvent(() => onPending?.(isPending))
  useEffect(() => tellPending(), [isPending])

  const clearSearch = () => {
    setKeyword('')
    search(position ?? capital, '')
  }
  const moveTo = (next: Position) => {
    setPosition(next)
    findAround(next)
  }
  const nameAnew = (place: Position) => {
    leaveChoice()
    locate(place)
  }
  const goTo = (next: Position) => {
    clearSearch()
    nameAnew(next)
    moveTo(next)
    map.current?.setCenter(next)
  }
  useImperativeHandle(ref, () => ({ goTo }))

  const begin = useEffectEvent(() => {
    if (!position || followsPin) return
    locate(position)
    findAround(position)
  })
  useEffect(() => begin(), [])

  /** Runs once the map has loaded and has looked for the phone: by then the user may have chosen a place. */
  const onMapLoad = () => {
    const here = geolocation.getLastestLocation()
    const isFound = here !== before
    setIsMapReady(true)
    if (given && followsPin) return map.current?.setZoom(undefined, given)
    setIsLost(!isFound)
    if (position && !isFound && !map.current?.isMoved()) map.current?.setCenter(position)
    if (isFound && here && !position) locate(here)
  }

  const followPin = (centre: Position) => {
    const target = heading.current ?? positionOf(chosen)
    heading.current = undefined
    if (isSamePlace(target, centre)) keepChoice()
    else if (isSamePlace(given, centre)) locate(centre)
    else nameAnew(centre)
  }

  const onMapRest = ({ position: centre }: { position: Position }) => {
    // Without a known position the map opens at the capital. Nobody chose that: nothing there is proposed.
    if (!position && isSamePlace(centre, capital)) return keepChoice()
    if (followsPin) followPin(centre)
    moveTo(centre)
    onCenterChange?.()
  }

  const setSearching = (isOpen: boolean) => {
    takesLetters.current = isOpen
    setIsSearching(isOpen)
  }

  const tap = (address: AddressRecord, isResult: boolean) => {
    Keyboard.dismiss()
    setSearching(false)
    clearSearch()
    // Tapping the place that the map proposed changes nothing, so `tellChoice` would not report it.
    if (address === chosen) onChange(address)
    choose(address, isResult ? 'move' : 'tap')
    const next = positionOf(address)
    if (!next) return
    setPosition(next)
    if (!isResult && !followsPin) return
    heading.current = next
    map.current?.setCenter(next)
  }

  return (
    <View style="flex-1">
      <View style="row items-center bg-white ph-12 pv-8">
        {SearchLeft}
        <FilterSearch
          value={keyword}
          placeholder={searchPlaceholder}
          onFocus={() => {
            setSearching(true)
            onInputFocus?.()
          }}
          onBlur={() => setSearching(false)}
          onChange={({ value }) => {
            // iPhones tell the text once more as the field loses the focus to a place that was tapped.
            if (!takesLetters.current) return
            setKeyword(value)
            search(position ?? capital, value)
          }}
        />
      </View>
      <View style="flex-1">
        {isLost ? (
          <RetryBanner action="去设置" retry={offerSettings}>
            未能获取您的位置，可搜索地点或拖动地图选择
          </RetryBanner>
        ) : null}
        <MapView
          ref={map}
          centerVisible
          // With a given place the map must not go to the phone first.
          located={isMapReady || !followsPin || !given}
          style="flex-none shrink-1 height-252"
          onLoad={onMapLoad}
          onCameraGrab={followsPin ? leaveChoice : undefined}
          onCenterChange={onMapRest}
        />
        <List
          ref={list}
          style="flex-1 min-height-90"
          data={rows}
          ItemSeparatorComponent={Separator}
          ListHeaderComponent={
            isPending || (phase === 'loading' && !rows.length) ? (
              <NamelessPlace isLost={namePhase === 'failed'} retry={() => position && nameAnew(position)} />
            ) : null
          }
          renderItem={({ item }) => (
            <PlaceRow
              place={item}
              isChosen={item === chosen && !isPending}
              onPress={() => tap(item, false)}
            />
          )}
          ListFooterComponent={
            rows.length > 1 ? null : phase === 'idle' ? (
              <NoPlaces advice="可以使用搜索功能查询" />
            ) : (
              <EmptyStatus phase={phase} retry={() => position && findAround(position)} />
            )
          }
        />
        {isSearching || keyword ? (
          <SearchLayer
            keyword={keyword}
            results={results}
            phase={searchPhase}
            retry={() => search(position ?? capital, keyword)}
            onChoose={(place) => tap(place, true)}
          />
        ) : null}
      </View>
    </View>
  )
}
