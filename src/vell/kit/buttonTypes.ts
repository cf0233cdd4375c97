const types = ['primary', 'secondary', 'tertiary', 'fourth', 'flat', 'danger-2'] as const

export type ButtonType = (typeof types)[number]

/** The type that a server names; undefined, which gives the usual look, when the kit lacks it. */
export const buttonTypeOf = (name: string | null | undefined) => types.find((type) => type === name)
