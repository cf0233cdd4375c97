import { Apis } from './apis'
import type { AddressRecord, Id, SpuNode } from './apis/types'
import { listOf } from './listOf'
import { showFailure } from './overlays'

export { date } from './dates'
export { delay } from './sleep'

type TreeNode = object
type Keys = { childrenKey?: string; labelKey?: string; valueKey?: string }

/** The nodes from the top down to the first match, by depth before breadth. */
function getPathsByValue<Node extends TreeNode>(
  nodes: readonly Node[],
  value: unknown,
  keys: Keys = {},
  path: Node[] = [],
): Node[] {
  const { childrenKey = 'children', valueKey = 'value' } = keys
  for (const node of listOf(nodes)) {
    if (Reflect.get(node, valueKey) === value) return [...path, node]
    const children = Reflect.get(node, childrenKey) as Node[] | null | undefined
    const found = children ? getPathsByValue(children, value, keys, [...path, node]) : []
    if (found.length) return found
  }
  return []
}

function getLabelByValue(nodes: readonly TreeNode[] = [], value: unknown, keys: Keys = {}): string {
  const { childrenKey = 'children', labelKey = 'label', valueKey = 'value' } = keys
  for (const node of listOf(nodes)) {
    if (Reflect.get(node, valueKey) === value) return Reflect.get(node, labelKey) as string
    const children = Reflect.get(node, childrenKey) as TreeNode[] | null | undefined
    // A match without a label is skipped: a later one may have a label.
    const label = children && getLabelByValue(children, value, keys)
    if (label) return label
  }
  return ''
}

/** Looks things up in trees of options. */
export const cascader = {
  getPathsByValue,
  getLabelByValue,
  getObjectByValue: <Node extends TreeNode>(nodes: readonly Node[] = [], value: unknown, keys?: Keys) =>
    getPathsByValue(nodes, value, keys).at(-1),
}

export const region = {
  getName: (address?: AddressRecord | null) =>
    [address?.provinceName, address?.cityName, address?.districtName].filter(Boolean).join(''),
}

type DemandLine = {
  spuId?: Id | null
  spuMapping?: { mappings?: { spuMappingId?: Id | null }[] | null } | null
}

/** Ids come as texts or numbers. */
const findModel = (nodes: SpuNode[] | null | undefined, id: unknown): SpuNode | undefined =>
  listOf(nodes)
    .map((node) => (String(node.id) === String(id) ? node : findModel(node.subNode, id)))
    .find((found) => found !== undefined)

export const spu = {
  /**
   * The demand lines whose models can still be ordered, each with only such model mappings. Nothing when the server
   * does not tell: the caller then keeps its lines.
   */
  async filterEnabled<Line extends DemandLine>(lines: Line[] = []): Promise<Line[] | undefined> {
    try {
      const tree = await Apis.device.enableTreeSpu()
      return lines.filter(({ spuId, spuMapping }) => {
        const model = findModel(tree, spuId)
        if (!model || !spuMapping) return false
        const enabled = listOf(model.subNode).map(({ id }) => String(id))
        spuMapping.mappings = listOf(spuMapping.mappings).filter(({ spuMappingId }) =>
          enabled.includes(String(spuMappingId)),
        )
        return spuMapping.mappings.length > 0
      })
    } catch (error) {
      showFailure(error)
    }
  },
}
