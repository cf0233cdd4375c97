import { useRef, useState } from 'react'
import { useFocus, useIsFocused } from '@/kit/hooks/useFocus'
import { useReturn } from '@/kit/hooks/useReturn'
import { isLocationOn } from '@/phone/position'
import type { AddressRecord, Amount } from '@/services/apis/types'
import { validLatLng } from '@/services/geo'
import { convertGeo2Address, getRegeo } from '@/services/geocoding'
import { geolocation } from '@/services/geolocation'
import { Loading } from '@/services/overlays'
import { LocationPicker } from './LocationPicker'

type Position = { latitude: Amount; longitude: Amount }

/** Where the user has to be, told by a record with coordinates. */
export type Target = { lat?: Amount | null; lng?: Amount | null }

type Options = {
  /** Leaves out the line with the address. */
  withoutBanner?: boolean
  /** Looks for the user each time the screen comes into sight. */
  autoStart?: boolean
}

/** A failure is not shown: the last known place stays, and screens that need one say so themselves. */
const note = (error: unknown): undefined => {
  if (__DEV__) console.log('[location]', error)
}

type Ask = () => Promise<Position> | Position | null | undefined

async function addressAt(ask: Ask) {
  const position = await ask()
  if (!position || !validLatLng(position.latitude, position.longitude)) return undefined
  return convertGeo2Address(await getRegeo(position), position)
}

/** Where the user is, as an address; and a block to show it, with a map when there is a place to check in at. */
export function useLocationPicker(options: Options = {}) {
  const { withoutBanner = true, autoStart = true } = options
  /** Null once nothing was found: until then the first look is still under way. */
  const [location, setLocation] = useState<AddressRecord | null>()
  const [target, setTarget] = useState<Target | null>()
  const [hasLocationPermission, setHasPermission] = useState(true)
  const [isLocationEnabled, setIsEnabled] = useState(true)

  const begun = useRef(0)
  const shown = useRef(0)

  /** When look-ups race, the newest counts, not the last to answer. */
  const lookUp = async (ask: Ask) => {
    const turn = ++begun.current
    const address = await addressAt(ask)
    if (!address || turn < shown.current) return address
    shown.current = turn
    setLocation(address)
    return address
  }
  const regeo = (position?: Position | null) => lookUp(() => position).catch(note)

  const checkMeans = async () => {
    const [isOn, isAllowed] = await Promise.all([isLocationOn(), geolocation.canLocate()])
    setIsEnabled(isOn)
    setHasPermission(isAllowed)
    return isOn && isAllowed
  }

  /** Yields the address, or nothing; rejects with the reason why it can't be told. */
  const locate = () =>
    lookUp(() => geolocation.current()).finally(() => {
      checkMeans().catch(note) // the user may just have been asked
    })

  const requireLocation = async (showsLoading = false) => {
    const release = showsLoading ? Loading.hold() : undefined
    const address = await locate().catch(note)
    setLocation((known) => known ?? null)
    if (release) setTimeout(release, 500)
    return address
  }

  useFocus(() => {
    if (!autoStart) return
    void regeo(geolocation.getLastestLocation())
    void requireLocation()
    checkMeans().catch(note)
  })

  const isFocused = useIsFocused()
  // Closing the system's permission dialog also counts as a return: asking again without permission would reopen it.
  const lookAgain = async () => {
    if (await checkMeans()) await requireLocation()
  }
  useReturn(() => {
    if (isFocused && autoStart) lookAgain().catch(note)
  })

  const renderLocation = () => (
    <LocationPicker
      location={location}
      target={target}
      hasBanner={!withoutBanner}
      canLocate={hasLocationPermission && isLocationEnabled}
      refresh={() => requireLocation(true)}
    />
  )

  return {
    ...options,
    location,
    hasLocationPermission,
    isLocationEnabled,
    setTarget,
    regeo,
    locate,
    requireLocation,
    renderLocation,
  }
}
