import { programOf } from '../program'
import type { PaymentsProgram } from './types'

export type * from './types'

const program = () => programOf<PaymentsProgram>('payments')

/** The system's shop for purchases inside the app. Without its program the shop has no products. */
export const payments: PaymentsProgram = {
  loadProducts: async (identifiers) => program()?.loadProducts?.(identifiers) ?? [],
  purchase: async (identifier) => program()?.purchase?.(identifier) ?? {},
}
