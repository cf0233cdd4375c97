/** Digits with at most two decimals, as sums are typed. */
export const isAmount = (text: string) => /^\d+\.?\d{0,2}$/.test(text)
