import type { FormValues } from './types'

/** Lends copies of a form's values to handlers and tells what they changed. */
export function createLender() {
  /** What each copy held when it was made, or when it last came back. */
  const lent = new WeakMap<object, FormValues>()

  /** A copy for whoever changes values and hands them back by `setValues`, however late. */
  function lend(held: FormValues) {
    const copy = { ...held }
    lent.set(copy, held)
    return copy
  }

  /** Of a copy that comes back only the changes count: the user may have typed while its holder asked a server. */
  function changesIn(given: FormValues | null | undefined) {
    const earlier = given && lent.get(given)
    if (!earlier) return given
    lent.set(given, { ...given })
    return Object.fromEntries(
      Object.entries(given).filter(([name, value]) => !Object.is(value, earlier[name])),
    )
  }

  return { lend, changesIn }
}
