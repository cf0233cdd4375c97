import { useEffect } from 'react'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { CustomerRecord, Id, ProjectRecord, VisitRecord } from '@/services/apis/types'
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

/** Whom or what somebody has visited, and whether he is there. */
export function useVisited(object: ObjectOfVisit) {
  const { data, runAsync } = useRequest(load, { query: object, manual: !object.visitObjectId })
  const { location, hasLocationPermission, requireLocation, setTarget, renderLocation } = useLocationPicker({
    withoutBanner: false,
  })
  useEffect(() => setTarget(data?.project?.areaAddress), [setTarget, data])

  return {
    customer: data?.customer,
    renderLocation,

    /** The visited record and the visitor's place, for what is sent. Who can't check in here is refused. */
    async checkIn({ fromAnywhere = false } = {}) {
      // Without its record nobody knows where the site is.
      const visited = data ?? (object.visitObjectId ? await underLoading(runAsync) : {})
      const isSite = object.visitObjectType === 'PROJECT'
      const site = fromAnywhere ? undefined : visited.project?.areaAddress
      const refusal = checkInRefusal({ location, hasLocationPermission, isSite, site })
      if (refusal) {
        if (!location && (isSite || hasLocationPermission)) void requireLocation()
        throw new Error(refusal)
      }
      const place: VisitRecord = {
        clockInAddress: location?.fullAddress,
        clockInLat: location?.lat,
        clockInLong: location?.lng,
      }
      return { visited, place }
    },
  }
}
