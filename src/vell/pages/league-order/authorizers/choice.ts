import type { Authorizer } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

export type AuthorizerKind = 'standard' | 'excavator'

export const MOST_AUTHORIZERS = 5

export const isAmong = (people: readonly Authorizer[], person: Authorizer) =>
  people.some((other) => other === person || isSameId(other.id, person.id))

const eachOnce = (people: readonly Authorizer[]) =>
  people.filter(
    (person, index) => !person.id || people.findIndex(({ id }) => isSameId(id, person.id)) === index,
  )

export type Choosable = {
  person: Authorizer
  isChosen: boolean
  /** The choice cannot be taken back. */
  isLocked: boolean
}

type Given = {
  kind: AuthorizerKind
  /** Whom the customer has named so far. */
  history?: readonly (Authorizer | null)[] | null
  /** Whom the opener of the list holds. */
  held: readonly Authorizer[]
  /** The people whom the user has ticked or unticked himself. */
  turned: readonly Authorizer[]
}

/** Everybody who can be chosen, and who is: at first those that the opener holds, and the customer's own signer. */
export function choosable({ kind, history, held, turned }: Given): Choosable[] {
  return eachOnce([...listOf(history), ...held]).map((person) => {
    const isHeld = isAmong(held, person)
    const isSigner = person.signatoryFlag === true
    const isPreset = isHeld || (isSigner && (kind === 'standard' || person.checkFlag === true))
    return {
      person,
      isChosen: isPreset !== isAmong(turned, person),
      isLocked: isSigner || (kind === 'excavator' && isHeld),
    }
  })
}
