import { constants } from '@/services/constants'
import { useStore } from '@/services/store'

/** Whose storage locations and transfers to ask for: those of every merchant are kept under the excavator codes. */
export function useStorageScope() {
  const { state } = useStore()
  return {
    merchantId: state.userExtra?.merchantId,
    bizGroup: constants.common.businessGroup.RENTALS,
    bizType: constants.common.businessType.EXCAVATOR,
  }
}
