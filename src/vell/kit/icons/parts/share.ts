/** So many per cent of a length, in whole units. What is no number ("N/A" from a silent machine) is nothing. */
export function share(length: number, percent: unknown) {
  const value = Math.floor((length * Number(percent)) / 100)
  return Number.isFinite(value) ? value : 0
}
