const types = ['primary', 'secondary', 'tertiary', 'fourth', 'flat', 'danger-2'] as const

export type ButtonType = (typeof types)[number]

/** The look that a server names. Of one that the kit lacks the button makes the usual one. */
export const buttonTypeOf = (name: string | null | undefined) => types.find((type) => type === name)
