import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { Apis } from '@/services/apis'
import type { Amount, DemandLine, FreightReply, Id } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { Loading, showFailure, Toast } from '@/services/overlays'
import { useAsking } from '../fields/useAsking'
import { useProject } from '../project/useProject'
import { sumOf } from './sumOf'

/** The freight for more machines is agreed on by people, not calculated. */
const MOST_MACHINES = 30

/** The page for merchants that ship from several places answers by this event, then closes. */
const ADDRESSES_CHOSEN = 'H5_QUERY_MUITI_ADDRESS_TO_INPUTLOGISTICSFEE'

export type FreightChange = { value: Amount; data: { freightInputType: 0 | 1 } }

export type FreightQuery = {
  /** Asks the server for the freight, from the places that were chosen where there are several. */
  request?: (addresses?: unknown) => Promise<FreightReply | null | undefined>
  devices?: readonly (DemandLine | null)[] | null
  projectId?: Id | null
  deliveryAddress?: unknown
  /** When the machines are expected on site. */
  entryDate?: string | number | null
  /** The merchant moves the machines itself: nothing is calculated. */
  inputOnly?: boolean
  /** The freight is settled. */
  disabled?: boolean
  /** Calculates by itself, once for each new `entryDate`. */
  auto?: boolean
}

export const canCalculateFor = (devices: FreightQuery['devices']) =>
  sumOf(listOf(devices), ({ num }) => numberOf(num)) <= MOST_MACHINES

/** The overlay stays a little, so that the amount can be seen to arrive. */
function underOverlay<Reply>(reply: Promise<Reply>) {
  const release = Loading.hold({ text: '运费计算中' })
  return reply.finally(() => setTimeout(release, 500))
}

const machinesIn = (devices: FreightQuery['devices']) =>
  listOf(devices).map(({ leasingDays, num, spuId, spuName }) => ({ day: leasingDays, num, spuId, spuName }))

const openAddresses = ({ devices, projectId, deliveryAddress, entryDate }: FreightQuery) =>
  navigate('/webview', {
    uri: '/league/query-tool/price-multi',
    from: projectId ? 'business' : 'enter',
    projectId,
    deliveryAddress,
    approachTime: entryDate,
    spuInfos: machinesIn(devices),
  })

/**
 * Lets the server calculate the freight. Only the latest query counts, and only for the load and the way for which it
 * was asked: all other replies are dropped.
 */
export function useFreight(query: FreightQuery, onChange: (change: FreightChange) => void) {
  const { request, devices, projectId, deliveryAddress, entryDate, inputOnly = false, auto = false } = query
  const { disabled = false } = query
  const { addressValidate } = useProject()
  const isStillFocused = useIsStillFocused()
  const latestQuery = useRef(0)
  const isArmed = useRef(true)
  const [refused, setRefused] = useState<string>()

  const asked = contentOf({ devices, inputOnly })
  // Other machines are another question, also when the user then comes back to these.
  if (refused && refused !== asked) setRefused(undefined)
  const canCalculate = !inputOnly && canCalculateFor(devices) && !refused

  const calculate = async (addresses?: unknown) => {
    if (!request) return
    const run = ++latestQuery.current
    const isLatest = () => run === latestQuery.current
    await underOverlay(request(addresses)).then(
      (reply) => {
        if (!isLatest()) return
        setRefused(reply?.calcSuccess ? undefined : asked)
        if (reply?.calcSuccess) onChange({ value: reply.freight ?? '', data: { freightInputType: 1 } })
        else Toast.show(reply?.toast)
      },
      (error: unknown) => {
        if (!isLatest()) return
        setRefused(asked)
        onChange({ value: '', data: { freightInputType: 0 } })
        showFailure(error)
      },
    )
  }

  const start = async (isAutomatic: boolean) => {
    const run = ++latestQuery.current
    const isOutdated = () => run !== latestQuery.current
    if (projectId) {
      const project = await Apis.project.getProject({ id: projectId })
      if (isOutdated()) return
      if (!addressValidate(project, '无工程地址信息无法计算运费，请补充工程地址信息')) return
    }
    const places = await Apis.business.getOutboundAddressCount()
    if (isOutdated()) return
    if (numberOf(places) <= 1) await calculate()
    else if (!isAutomatic && isStillFocused()) {
      waitForAddresses()
      await openAddresses(query)
    }
  }

  const ask = async (isAutomatic = false) => {
    if (!request) return
    if (!entryDate) return Toast.show('请填写预期进场时间')
    await start(isAutomatic).catch((error: unknown) => void (isStillFocused() && showFailure(error)))
  }

  const waitForAddresses = useAsking(ADDRESSES_CHOSEN, (addresses) => void calculate(addresses))

  useEffect(
    function armForNewDate() {
      isArmed.current = !inputOnly
    },
    [entryDate, inputOnly],
  )
  const askOnce = useEffectEvent(() => {
    if (!isArmed.current || !auto || !entryDate) return
    isArmed.current = false
    void ask(true)
  })
  useEffect(() => askOnce(), [auto, entryDate, devices, deliveryAddress, projectId, request])

  const dropReplies = useEffectEvent(() => void latestQuery.current++)
  const subject = contentOf([machinesIn(devices), projectId, deliveryAddress, inputOnly, disabled])
  useEffect(() => () => dropReplies(), [subject])

  return {
    canCalculate,
    ask: () => ask(),
    /** Drops a calculation that is still running: it must not replace what the user types. */
    forget: () => void latestQuery.current++,
  }
}
