import type { Amount, CarrierOrderDraft, FreightEstimate, LogisticsMerchant } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'

export type CarrierOrderValues = {
  company?: LogisticsMerchant
  freight: string
  /** Set once the user has moved one of them; the other follows. */
  loadingTime?: string | number | null
  unloadingTime?: string | number | null
}

/** A company that is offered no more is chosen no more. */
export const withOfferedCompany = (values: CarrierOrderValues, { logisticsMerchants }: CarrierOrderDraft) =>
  listOf(logisticsMerchants).some(({ id }) => isSameId(id, values.company?.id))
    ? values
    : { ...values, company: undefined }

/** Up to eight digits, and two behind the point. */
export const isFreight = (text: string) => /^\d{1,8}(\.\d{1,2})?$/.test(text)

/** An estimate as one would type it: the field takes whole cents only. */
export const freightText = (freight?: Amount | null) => money.print(freight).replace(/\.?0+$/, '')

/** An estimate that names no vehicles counts as none. */
export const usableEstimate = (reply?: FreightEstimate | null) =>
  listOf(reply?.strategies).length ? reply : null

/** What a freight is for, beside the company: these machines, on this way. */
export const loadOf = (draft?: CarrierOrderDraft) => ({
  originAddress: draft?.loadingInfo?.loadingAddress,
  destinationAddress: draft?.unloadingInfo?.unloadingAddress,
  devices: draft?.deviceCustomerSellItemList,
})

type Sent = { draft: CarrierOrderDraft; values: CarrierOrderValues; estimate?: FreightEstimate | null }

/** The order as it is submitted; times that nobody moved are the proposed ones. */
export function sentOrder({ draft, values, estimate }: Sent) {
  const { loadingInfo, unloadingInfo } = draft
  const { company, freight, loadingTime, unloadingTime } = values
  return {
    expressOrderCode: draft.expressOrderCode,
    arriveAddress: {
      ...unloadingInfo?.unloadingAddress,
      addressType: 'RECEIVER',
      userName: unloadingInfo?.contacts,
      phone: unloadingInfo?.phone,
    },
    pickAddress: {
      ...loadingInfo?.loadingAddress,
      addressType: 'SENDER',
      userName: loadingInfo?.contacts,
      phone: loadingInfo?.phone,
    },
    estimateFreight: estimate?.freight ?? 0,
    freight,
    logisticsCompanyId: company?.id,
    transportDevices: draft.deviceCustomerSellItemList,
    estimatePickTime: loadingTime ?? loadingInfo?.loadingTime,
    estimateArriveTime: unloadingTime ?? unloadingInfo?.unloadingTime,
  }
}
