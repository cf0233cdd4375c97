import { useEffect, useState } from 'react'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { useReturn } from '@/kit/hooks/useReturn'
import { Apis } from '@/services/apis'
import type { FileRecord, HeldId, LoadedMachine, TransportWorkOrder } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { ownDraft } from '@/services/ownDraft'
import { withAddresses } from '@/services/signedFile'
import { loadedMachines, withSlots } from './loading'

type Progress = { scanned: LoadedMachine[]; photos: FileRecord[] }

/** Scans and photos of each work order, kept on the phone in case its battery dies in the yard. */
const progress = ownDraft<Record<string, Progress>>('TRANSPORT_LOADING_PROGRESS')

const keepProgress = (id: HeldId, change: (held?: Progress) => Progress | undefined) =>
  progress.change((all = {}) => {
    const { [String(id)]: held, ...others } = all
    const next = change(held)
    const kept = next ? { ...others, [String(id)]: next } : others
    return Object.keys(kept).length ? kept : undefined
  })

type Query = { transportWorkOrderId: HeldId }

/** The work order as the server has it, with what was scanned for it on this phone. */
export async function fetchTransport(query: Query, photos?: Promise<unknown>) {
  const reply = await Apis.delivery.enter.detail(query)
  if (!Array.isArray(reply?.driverTransportWorkOrderDeviceList)) {
    throw new Error('运输工单加载失败，请稍后再试')
  }
  await photos
  // Read last: the driver may have loaded or unloaded machines meanwhile.
  const held = (await progress.read())?.[String(query.transportWorkOrderId)]
  return withSlots(reply, listOf(held?.scanned))
}

/** The old addresses of the photos have expired when he goes on the next day. */
async function openTransport(query: Query) {
  const held = (await progress.read())?.[String(query.transportWorkOrderId)]
  const photos = withAddresses(held?.photos)
  return { detail: await fetchTransport(query, photos), photos: await photos }
}

export function useTransport(transportWorkOrderId: HeldId) {
  const { data, setData, refresh, renew, phase } = useRequest(openTransport, {
    query: { transportWorkOrderId },
    // A message may have opened the same job over this one, and the driver departed there.
    reloadOn: ['TRANSPORTLIST_LIST_REFRESH'],
  })
  const [taken, setTaken] = useState<FileRecord[]>()
  const detail: TransportWorkOrder = data?.detail ?? {}
  const photoUrls = taken ?? data?.photos ?? []

  const { stage, deviceCustomerSellItems } = detail
  // His job may have been changed while he drove. As he loads, each scan asks anew.
  const look = () => {
    if (stage && stage !== 'ARRIVE_LOAD_CLOCKED') void renew()
  }
  useFocus(look)
  useReturn(look)

  useEffect(
    function outliveTheScreen() {
      if (!stage) return
      const scanned = loadedMachines(deviceCustomerSellItems)
      const photos = taken
      void keepProgress(transportWorkOrderId, (held) => {
        if (stage !== 'ARRIVE_LOAD_CLOCKED') return undefined
        return { scanned, photos: photos ?? held?.photos ?? [] }
      })
    },
    [transportWorkOrderId, stage, deviceCustomerSellItems, taken],
  )

  return {
    detail,
    photoUrls,
    phase,
    refresh,
    renew,
    /** Loads the vehicle anew, from the first machine on. */
    restart: async () => {
      await keepProgress(transportWorkOrderId, (held) => held && { ...held, scanned: [] })
      eventEmitter.emit('TRANSPORTLIST_LIST_REFRESH')
    },
    setDetail: (next: TransportWorkOrder) => setData({ detail: next, photos: data?.photos ?? [] }),
    setPhotoUrls: (change: (held: FileRecord[]) => FileRecord[]) =>
      setTaken((held) => change(held ?? data?.photos ?? [])),
  }
}
