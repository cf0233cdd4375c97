import { programOf } from '../program'

interface SimCardProgram {
  /** One record for each card, as the phone describes it. */
  getSimCards(): Promise<Record<string, unknown>[]>
}

const program = () => programOf<SimCardProgram>('simCard')

export const canReadSimCards = () => Boolean(program())

/** Without the program: a phone without cards. */
export const getSimCards = async () => program()?.getSimCards?.() ?? []
