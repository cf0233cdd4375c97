/** An amount or a count, which servers send as a number or a text; 0 for whatever is none. */
export function numberOf(value: unknown) {
  const number = Number(value ?? 0)
  return Number.isFinite(number) ? number : 0
}
