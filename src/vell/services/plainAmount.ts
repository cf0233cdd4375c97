import type { Amount } from './apis/types'

/** A typed sum as it is sent: "12." and "012" are 12. Whatever is no sum stays as it is. */
export const plainAmount = <Given extends Amount | null | undefined>(amount: Given) =>
  typeof amount === 'string' && /^\d+\.?\d*$/.test(amount) ? amount.replace(/^0+(?=\d)|\.$/g, '') : amount

/** A record with its sums as they are sent. */
export const withPlainAmounts = <Values extends object>(
  values: Values,
  ...names: (keyof Values)[]
): Values => ({
  ...values,
  ...Object.fromEntries(
    names.filter((name) => name in values).map((name) => [name, plainAmount(values[name] as Amount)]),
  ),
})
