import { useState } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { numberOf } from '@/services/numberOf'
import { useStore } from '@/services/store'
import { takeNewest } from '@/services/takeNewest'

const onFocus = { refreshOnWindowFocus: true }
/** Only the approvals can be acted on here. */
const beside = { ...onFocus, isBeside: true }
/** Their failures are not told. */
const quiet = { ...onFocus, isQuiet: true, query: {} }

/** Loads the approvals, and tells the tab bar how many wait for the user. */
const loadApprovals = () =>
  takeNewest(
    'approvals',
    () => Apis.me.approval.list({ bizIdentityType: 'MERCHANT', page: 1, size: 10 }),
    (page) => eventEmitter.emit('load:approval-waiting-count', { count: numberOf(page?.totalElements) }),
  )

/** Everything that the tab shows. A card whose call fails keeps what it had. */
export function useMe() {
  const { userInfo, userExtra } = useStore().state
  const { checkAuthority } = useAuth()
  const [isRefreshing, setIsRefreshing] = useState(false)

  const center = useRequest(Apis.me.center, beside)
  const serviceCharge = useRequest(Apis.me.getNearServiceCharge, {
    ...beside,
    manual: !checkAuthority('SERVICE_CHARGE'),
  })
  const approvals = useRequest(loadApprovals, onFocus)
  const warehouses = useRequest(Apis.device.getWarehousesByUserId, quiet)
  const projects = useRequest(Apis.projectBilling.homeStatistics, {
    ...beside,
    query: { bizGroup: userExtra?.bizGroupCode, bizType: userExtra?.bizTypeCode },
  })
  const collections = useRequest(Apis.projectBilling.collectionCount, {
    ...quiet,
    manual: userInfo.identity !== 'MERCHANT',
  })

  return {
    account: center.data?.accountInfo,
    teams: center.data?.teamInfos,
    serviceCharge,
    approvals,
    warehouses: warehouses.data,
    projects,
    collections,
    /** The account loads for the first time; later loads keep the old one on show. */
    isArriving: center.phase === 'loading',
    isRefreshing,
    /** Loads the account and the teams again, and of the other cards those whose last call failed. */
    refresh() {
      setIsRefreshing(true)
      void center.refresh().finally(() => setIsRefreshing(false))
      for (const part of [serviceCharge, approvals, projects, warehouses, collections]) {
        if (part.isOutdated) void part.renew()
      }
    },
  }
}
