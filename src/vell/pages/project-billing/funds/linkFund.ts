import { Apis } from '@/services/apis'
import type { Amount, PrepaidOrderFee, ReceivableRecord, UnlinkedFund } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { money, plainAmount } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { showFailure } from '@/services/overlays'
import type { ScreenNavigation } from '@/services/routes'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { underLoading } from '@/services/underLoading'

type Share = { associateAmount?: Amount | null }

export type SharingProject = ReceivableRecord & Share
export type SharingOrder = PrepaidOrderFee & Share

export type FundLink = {
  unlinkedData?: UnlinkedFund
  projectList: SharingProject[]
  /** The fund goes to orders of the one project. */
  isOrderSplitMode?: boolean
  orderList?: SharingOrder[]
}

export const sharesOf = (orders: SharingOrder[]) =>
  orders.filter(({ associateAmount }) => money.compare(associateAmount, 0) > 0)

/** The lessee's name without the part after the dash. */
export const shortName = (lessee?: string | null) => lessee?.split('-')[0] ?? ''

function send({ unlinkedData, projectList, isOrderSplitMode, orderList = [] }: FundLink) {
  const billPayFlowId = unlinkedData?.billPayFlowId
  if (isOrderSplitMode && orderList.length) {
    return Apis.projectBilling.linkAmountForOrders({
      billPayFlowId,
      paymentAllocateAmountList: sharesOf(orderList).map((order) => ({
        allocateAmount: plainAmount(order.associateAmount),
        lessorSubjectId: order.lessorSubjectId,
        paymentSubjectId: order.lesseeId,
        specificBizDataId: order.orderId,
      })),
    })
  }
  return Apis.projectBilling.linkAmountForProjects({
    associateProjects: projectList.map(({ customerId, projectId, associateAmount }) => ({
      ...{ billPayFlowId, lesseesId: customerId, projectId, associateAmount: plainAmount(associateAmount) },
    })),
  })
}

function tellOthers() {
  timeLockStore.markAllStale()
  eventEmitter.emit('refresh:unlinked-amount-list')
}

/** Puts a fund on its projects or orders, and leads on to what came of it. */
export async function linkFund(link: FundLink, navigation: ScreenNavigation) {
  const { unlinkedData, projectList, isOrderSplitMode } = link
  const [first] = projectList
  let isLinked = false
  try {
    const { linked, left } = await underLoading(async () => {
      const linked = await send(link)
      isLinked = true
      const left = await Apis.projectBilling.unlinkedAmountList({ page: 1 })
      return { linked, left: numberOf(left?.totalElements) }
    })
    tellOthers()
    const isInSight = navigation.isFocused()
    navigation.navigate('/project-billing/unlinked-amount-list')
    if (!isInSight) return
    // The global `navigate`, since the screen that has linked the fund is closed by now.
    void navigate('/project-billing/link-amount-success', {
      customerId: linked?.customerId,
      flowId: linked?.accountBalanceFlowId,
      projectName: isOrderSplitMode
        ? (first?.projectName ?? '')
        : projectList.map(({ projectName }) => projectName ?? '').join('、'),
      hasMore: left > 0,
      isOrderSplitMode,
      lesseeName: isOrderSplitMode ? shortName(first?.lessee) : undefined,
      unlinkedData,
      projectList,
    })
  } catch (error) {
    showFailure(error)
    // The fund may be linked in spite of the failure, so the list has to load anew.
    tellOthers()
    // Otherwise the shares stay as they were typed, for another try.
    if (isLinked) navigation.navigate('/project-billing/unlinked-amount-list')
  }
}
