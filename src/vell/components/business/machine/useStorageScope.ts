import { constants } from '@/services/constants'
import { useStore } from '@/services/store'

/** Whose places and transfers are meant: they are kept under these codes for every kind of merchant. */
export function useStorageScope() {
  const { state } = useStore()
  return {
    merchantId: state.userExtra?.merchantId,
    bizGroup: constants.common.businessGroup.RENTALS,
    bizType: constants.common.businessType.EXCAVATOR,
  }
}
