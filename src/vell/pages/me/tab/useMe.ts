import { useState } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { useFocus } from '@/components/business/screen/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { numberOf } from '@/services/numberOf'
import { showFailure } from '@/services/overlays'
import { useStore } from '@/services/store'

const onCall = { manual: true }

/** Asks for the page and tells the tab bar how many wait. */
async function loadApprovals() {
  const page = await Apis.me.approval.list({ bizIdentityType: 'MERCHANT', page: 1, size: 10 })
  eventEmitter.emit('load:approval-waiting-count', { count: numberOf(page?.totalElements) })
  return page
}

/** Everything that the tab shows. A card whose call fails keeps what it had. */
export function useMe() {
  const { userInfo, userExtra } = useStore().state
  const { checkAuthority } = useAuth()
  const [isRefreshing, setIsRefreshing] = useState(false)

  const center = useRequest(Apis.me.center, onCall)
  const serviceCharge = useRequest(Apis.me.getNearServiceCharge, onCall)
  const approvals = useRequest(loadApprovals, onCall)
  const warehouses = useRequest(Apis.device.getWarehousesByUserId, onCall)
  const projects = useRequest(Apis.projectBilling.homeStatistics, onCall)
  const collections = useRequest(Apis.projectBilling.collectionCount, onCall)

  const loadCenter = () =>
    center
      .runAsync()
      .catch(showFailure)
      .finally(() => setIsRefreshing(false))

  useFocus(() => {
    void loadCenter()
    if (checkAuthority('SERVICE_CHARGE')) serviceCharge.run()
    approvals.run()
    warehouses.runAsync({}).catch(() => undefined)
    projects.run({ bizGroup: userExtra?.bizGroupCode, bizType: userExtra?.bizTypeCode })
    if (userInfo.identity === 'MERCHANT') collections.runAsync({}).catch(() => undefined)
  })

  return {
    account: center.data?.accountInfo,
    teams: center.data?.teamInfos,
    serviceCharge,
    approvals,
    warehouses: warehouses.data,
    projects,
    collections,
    /** For the first time: afterwards the old account stays on show. */
    isArriving: center.loading && !center.data,
    isRefreshing,
    refresh() {
      setIsRefreshing(true)
      void loadCenter()
    },
  }
}
