import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { RefObject } from 'react'
import type { Region } from '@/components/business/filter/regionOf'
import { createLatest } from '@/components/business/map/pace'
import { positionOf } from '@/components/business/map/places'
import { useDebounce } from '@/kit/hooks/useDebounce'
import { useFocus } from '@/kit/hooks/useFocus'
import type { MapHandle } from '@/kit/Map'
import type { CameraReport } from '@/kit/map/MapCamera'
import type { Position } from '@/kit/map/projection'
import type { Phase } from '@/kit/ListStatus'
import { isLocationOn } from '@/phone/position'
import { Apis } from '@/services/apis'
import type { ProjectRecord } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { distance } from '@/services/geo'
import { geolocation } from '@/services/geolocation'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { sleep } from '@/services/sleep'
import { useStore } from '@/services/store'
import { FURTHEST, layoutMarkers, radiusFor } from './layoutMarkers'

export type Conditions = Region & { keyword?: string }

/** How long the map waits for the phone's position before it begins elsewhere. */
const patience = 5000
/** Of several moves in a row only the last one is searched. */
const pause = 300

async function findPhone() {
  if (await isLocationOn().catch(() => false)) return geolocation.current().catch(() => undefined)
  Toast.show('位置服务异常，请确认位置服务开关是否开启')
  return undefined
}

/**
 * The projects around what the map shows: first around the phone, or around `fallback` when its place does not
 * come, then wherever the user moves the map. Something is always selected, and the map goes there.
 */
export function useNearProjects(
  map: RefObject<MapHandle | null>,
  conditions: Conditions,
  fallback: RefObject<Position | undefined>,
) {
  const { merchantId } = useStore().state.userExtra ?? {}
  const [latest] = useState(createLatest)
  const [layout, setLayout] = useState(() => layoutMarkers([]))
  const [phase, setPhase] = useState<Phase>('loading')
  const [start, setStart] = useState<Position>()
  const found = useRef<ProjectRecord[]>([])
  /** The place to which the map was last moved by the app: the projects there are selected. */
  const centre = useRef<Position>(undefined)
  const searched = useRef<{ around: Position; radius: number }>(undefined)
  /** Whether the user moves the map, not the app: only then the new place is searched. */
  const isByUser = useRef(false)
  const debounce = useDebounce(pause)

  const select = (position: Position) => {
    centre.current = position
    isByUser.current = false
    setLayout(layoutMarkers(found.current, position))
    map.current?.setCenter(position)
  }
  const take = (reply: ProjectRecord[] | null) => {
    found.current = listOf(reply)
    setPhase('idle')
    const next = layoutMarkers(found.current, centre.current)
    const first = next.selected.length ? undefined : positionOf(next.others[0]?.areaAddress)
    if (first) select(first)
    else setLayout(next)
  }
  const search = (around: Position, radius: number) => {
    searched.current = { around, radius }
    const { latitude: lat, longitude: lng } = around
    const question = Apis.project.searchNearProjects({ lat, lng, ...conditions, merchantId, radius })
    latest.ask(question, take, () => setPhase('failed'))
  }

  const searchAgain = () => {
    const { around, radius } = searched.current ?? {}
    const place = centre.current ?? around
    if (place && radius) search(place, radius)
  }
  const onConditions = useEffectEvent(searchAgain)
  const content = contentOf(conditions)
  useEffect(() => onConditions(), [content])

  const begin = useEffectEvent(() => {
    if (start && !searched.current) search(start, FURTHEST)
  })
  useEffect(() => begin(), [start])

  const locate = async () => {
    const asked = findPhone()
    setStart((await Promise.race([asked, sleep(patience)])) ?? fallback.current)
    const place = await asked
    if (place) setStart(place)
    else if (!fallback.current) setPhase((old) => (old === 'loading' ? 'idle' : old))
  }
  useFocus(() => {
    if (!searched.current) void locate()
    else if (!centre.current) searchAgain()
  })

  useEffect(() => () => latest.forget(), [latest])

  return {
    layout,
    phase,
    select,
    retry: searchAgain,
    /** A search that is still running is for the place that the user leaves. */
    onCameraGrab() {
      isByUser.current = true
      latest.forget()
    },
    onCenterChange({ position, bounds }: CameraReport) {
      debounce(() => {
        if (isByUser.current) search(position, radiusFor(distance(bounds.southwest, bounds.northeast)))
        isByUser.current = true
      })
    },
  }
}
