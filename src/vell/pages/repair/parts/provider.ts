import type { RepairMerchant } from '@/services/apis/types'

/** Whether the merchant who repairs for the store has named his repairer. */
export const hasSentRepairer = ({ status }: RepairMerchant) =>
  status !== 'WAIT_COMMUNICATION' && status !== 'WAIT_DISPATCH'

export const providerText = (merchant: RepairMerchant) =>
  [merchant.merchantName, hasSentRepairer(merchant) && merchant.delivererName].filter(Boolean).join('-')
