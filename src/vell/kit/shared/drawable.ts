import { Children, isValidElement, type ReactNode } from 'react'

const isOdd = (child: ReactNode): boolean =>
  Array.isArray(child)
    ? child.some(isOdd)
    : typeof child === 'object' && child !== null && !isValidElement(child)

/** Records that a server sent in place of texts count as none: React would take the whole app down for them. */
export function drawable(children: ReactNode): ReactNode {
  if (!isOdd(children)) return children
  return Array.isArray(children) ? Children.toArray(children.map(drawable)) : null
}
