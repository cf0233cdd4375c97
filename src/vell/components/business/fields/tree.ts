/** Which members of a node hold its text, its value and the nodes below it. */
export type NodeKeys = { labelKey: string; valueKey: string; childrenKey: string }

export const read = (node: object | null | undefined, key: string): unknown =>
  (node as Record<string, unknown> | null | undefined)?.[key]

/** An empty list counts as a further level, too. */
export const childrenOf = <Node extends object>(node: Node | undefined, { childrenKey }: NodeKeys) => {
  const children = read(node, childrenKey)
  return Array.isArray(children) ? (children as Node[]) : undefined
}
