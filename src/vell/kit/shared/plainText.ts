import type { ReactNode } from 'react'

const isPlain = (child: ReactNode) => typeof child === 'string' || typeof child === 'number'

/** The text of children that are nothing but text, as in <Text>{count}台</Text>; else nothing. */
export function plainText(children: ReactNode): string | undefined {
  if (isPlain(children)) return String(children)
  return Array.isArray(children) && children.length && children.every(isPlain) ? children.join('') : undefined
}
