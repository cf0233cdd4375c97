import { useEffect } from 'react'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { CustomerRecord, Id, ProjectRecord, VisitRecord } from '@/services/apis/types'
import { geolocation } from '@/services/geolocation'
import { isLostCall } from '@/services/request/failure'
import { underLoading } from '@/services/underLoading'
import { useLocationPicker } from '../map/useLocationPicker'
import { checkInRefusal } from './checkIn'

type ObjectOfVisit = {
  /** "CUSTOMER" or "PROJECT". */
  visitObjectType?: string | null
  visitObjectId?: Id | null
}
export type Visited = { customer?: CustomerRecord | null; project?: ProjectRecord | null }

async function load({ visitObjectType, visitObjectId: id }: ObjectOfVisit): Promise<Visited> {
  return visitObjectType === 'PROJECT'
    ? { project: await Apis.project.getProject({ id }) }
    : { customer: await Apis.customer.get({ id }) }
}

/** No position sends the user to his phone's settings. A network failure must not, so it is told as such. */
const nowhere = (error: unknown): undefined => {
  if (isLostCall(error)) throw error
}

/** Whom or what somebody has visited, and whether he is there. */
export function useVisited(object: ObjectOfVisit) {
  const { data, runAsync } = useRequest(load, { query: object, manual: !object.visitObjectId })
  const { location: inSight, locate, setTarget, renderLocation } = useLocationPicker({ withoutBanner: false })
  useEffect(() => setTarget(data?.project?.areaAddress), [setTarget, data])

  return {
    customer: data?.customer,
    renderLocation,

    /**
     * The visited record and where the visitor is at this moment, for what is sent: the phone may have come a long way
     * since the form was opened. Who can't check in here is refused.
     */
    async checkIn({ fromAnywhere = false } = {}) {
      const [visited, location] = await underLoading(() =>
        // The record says where the site is; it may have failed to load before.
        Promise.all([
          data ?? (object.visitObjectId ? runAsync() : {}),
          // Where the phone can't tell it anew, the place that the visitor sees counts.
          locate().catch((error: unknown) => inSight ?? nowhere(error)),
        ]),
      )
      const refusal = checkInRefusal({
        location,
        hasLocationPermission: await geolocation.canLocate(),
        isSite: object.visitObjectType === 'PROJECT',
        site: fromAnywhere ? undefined : visited.project?.areaAddress,
      })
      if (refusal) throw new Error(refusal)
      const place: VisitRecord = {
        clockInAddress: location?.fullAddress,
        clockInLat: location?.lat,
        clockInLong: location?.lng,
      }
      return { visited, place }
    },
  }
}
