/** Excavator merchants see less of a customer, and call some things by other names. */
export type CustomerKind = 'standard' | 'excavator'

export const salesPersonLabels: Record<CustomerKind, string> = { standard: '维护BD', excavator: '维护人' }
