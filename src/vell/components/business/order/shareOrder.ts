import type { ExcavatorOrder, LeaseOrder } from '@/services/apis/types'
import { constants, labelOf, ORDER_STATUS } from '@/services/constants'
import { shareCustomerCard } from '../hooks/customerCard'

const { businessGroup, businessType } = constants.common

const titleOf = (status: string | null | undefined) => `您有一个订单${labelOf(ORDER_STATUS, status) || ''}`

/** Sends the customer the way to his order, where he signs it. */
export const shareOrder = ({ id, status }: Pick<LeaseOrder, 'id' | 'status'>) =>
  shareCustomerCard(titleOf(status), `/pages/order/detail?oid=${id}&fr=share`)

/** The same for an excavator merchant's customer, whose page needs the contract's id. */
export const shareExcavatorOrder = ({ contractId, status }: Pick<ExcavatorOrder, 'contractId' | 'status'>) =>
  shareCustomerCard(
    titleOf(status),
    `/pages/order/detail?id=${contractId}&fr=share&bizGroup=${businessGroup.RENTALS}&bizType=${businessType.EXCAVATOR}`,
  )
