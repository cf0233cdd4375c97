// What is asked about a visit depends on whom it was to, and what for.

/** Whether a customer was visited, which is also assumed until something is chosen. */
export const isCustomer = ({ visitObjectType }: { visitObjectType?: string | null }) =>
  visitObjectType !== 'PROJECT'

type Purposeful = { purpose?: string | null }

export const isClueMining = ({ purpose }: Purposeful) => purpose === 'CLUE_MINING'

export const isReconciliationCollection = ({ purpose }: Purposeful) => purpose === 'RECONCILIATION_COLLECTION'

/** The answer that nobody was there to talk to. */
export const NO_CUSTOMER_SEEN = 'NO_CUSTOMER_SEEN'
