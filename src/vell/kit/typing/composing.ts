/** Phones don't tell what their keyboard is still composing. */
export const isComposing = () => false
export const onComposed = (_tell: (text: string) => void): (() => void) | undefined => undefined
