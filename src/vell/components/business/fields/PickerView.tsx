import { useState } from 'react'
import { columnWidth } from '@/kit/css'
import { Wheel } from '@/kit/overlays/Wheel'
import { WheelFrame } from '@/kit/overlays/WheelFrame'
import { View } from '@/kit/View'
import { childrenOf, read } from './tree'
import type { NodeKeys } from './tree'

type PickerViewProps<Node> = NodeKeys & {
  options: readonly Node[]
  /** The path that the wheels stand on at first. */
  value?: readonly Node[]
  /** `value` is the chosen path, nothing while the last wheel still asks for a choice; `path` what is chosen so far. */
  onChange: (change: { value?: Node[]; path: Node[] }) => void
}

const blank = {}

/** One wheel for each level of a tree, as far down as something is chosen. */
export function PickerView<Node extends object>({
  options,
  value = [],
  onChange,
  ...keys
}: PickerViewProps<Node>) {
  const withNext = (path: readonly Node[]) =>
    path.length && !childrenOf(path.at(-1), keys) ? [...path] : [...path, blank as Node]
  const [path, setPath] = useState(() => withNext(value))

  const choose = (level: number, node: Node) => {
    const chosen = [...path.slice(0, level), node]
    setPath(withNext(chosen))
    onChange({ value: childrenOf(node, keys) ? undefined : chosen, path: chosen })
  }

  return (
    <WheelFrame>
      {path.map((node, level) => {
        const parent = path[level - 1]
        return (
          <PickerViewList
            key={path
              .slice(0, level)
              .map((above) => String(read(above, keys.valueKey)))
              .join('/')}
            {...keys}
            title={level ? String(read(parent, keys.labelKey) ?? '') : '选项'}
            options={level ? (childrenOf(parent, keys) ?? []) : options}
            value={node}
            room={columnWidth() / path.length}
            onChange={(change) => choose(level, change.value)}
          />
        )
      })}
    </WheelFrame>
  )
}

type PickerViewListProps<Node> = Pick<NodeKeys, 'labelKey' | 'valueKey'> & {
  title: string
  options: readonly Node[]
  value?: Node
  room?: number
  onChange: (change: { value: Node }) => void
}

/** One level. Its first row is blank: choosing it empties the field. */
export function PickerViewList<Node extends object>({
  title,
  options,
  value,
  room,
  labelKey,
  valueKey,
  onChange,
}: PickerViewListProps<Node>) {
  const chosen = read(value, valueKey)
  const row = chosen === undefined ? 0 : 1 + options.findIndex((option) => read(option, valueKey) === chosen)
  return (
    <View style="flex-1 row">
      <Wheel
        label={title}
        choices={[0, ...options.map((_, index) => index + 1)]}
        value={row}
        room={room}
        textOf={(choice) => String(read(options[choice - 1], labelKey) ?? '')}
        onChange={(choice) => onChange({ value: options[choice - 1] ?? (blank as Node) })}
      />
    </View>
  )
}
