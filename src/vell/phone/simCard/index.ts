import { programOf } from '../program'

interface SimCardProgram {
  /** One record for each card, as the phone describes it. */
  getSimCards(): Promise<Record<string, unknown>[]>
}

/** Without the program: a phone without cards. */
export const getSimCards = async () => programOf<SimCardProgram>('simCard')?.getSimCards?.() ?? []
