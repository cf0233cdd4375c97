/** What was typed on a wizard's second step, for when the user comes back from another look at the first. */
export type Kept<Values> = { read: () => Values | undefined; keep: (values: Values) => void }

export function createKept<Values>(): Kept<Values> {
  let held: Values | undefined
  return {
    read: () => held,
    keep: (values) => {
      held = values
    },
  }
}
