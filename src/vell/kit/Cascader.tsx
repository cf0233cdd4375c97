import { useState } from 'react'
import type { ReactNode } from 'react'
import { listOf } from '@/services/listOf'
import { css } from './css'
import type { StylePart } from './css'
import { IconChevronDown } from './icons/IconChevronDown'
import { IconChevronRight } from './icons/IconChevronRight'
import { read, readText } from './shared/read'
import { ScrollArea } from './ScrollArea'
import { Text } from './Text'
import { Touchable } from './Touchable'
import { View } from './View'

export type CascaderProps<Item extends object> = {
  data?: readonly Item[] | null
  /** The opened path; without it the list keeps its own. */
  value?: readonly Item[] | null
  onChange?: (change: { value: Item[] }) => void
  labelKey?: string
  valueKey?: string
  childrenKey?: string
  /** Below the top level, where they differ. */
  childrenLabelKey?: string
  childrenValueKey?: string
  /** All branches stand open, as when the tree holds what was searched for. */
  isUnfolded?: boolean
  style?: StylePart
}

/** A tree that opens in place, one branch at a time, and tells the nodes from the top down to the pressed one. */
export function Cascader<Item extends object>({
  data,
  value,
  onChange,
  labelKey = 'label',
  valueKey = 'value',
  childrenKey = 'children',
  childrenLabelKey = labelKey,
  childrenValueKey = valueKey,
  isUnfolded = false,
  style,
}: CascaderProps<Item>) {
  const [ownPath, setOwnPath] = useState<readonly Item[]>([])
  const path = value ?? ownPath

  const rowsOf = (nodes: readonly Item[], parents: Item[]): ReactNode =>
    nodes.map((node, index) => {
      const depth = parents.length
      const key = depth ? childrenValueKey : valueKey
      const children = listOf(read(node, childrenKey) as readonly Item[] | null)
      // A branch that can't be folded is a heading.
      const isHeading = isUnfolded && children.length > 0
      const isOpen = isHeading || (depth < path.length && read(path[depth], key) === read(node, key))
      const Chevron = isOpen ? IconChevronDown : IconChevronRight
      const Row = isHeading ? View : Touchable
      const press = () => {
        const opened = isOpen && children.length ? parents : [...parents, node]
        setOwnPath(opened)
        onChange?.({ value: opened })
      }
      return [
        <Row
          key={`${depth}-${index}`}
          aria-expanded={children.length && !isHeading ? isOpen : undefined}
          style={css('row items-center min-height-48 pr-12 border-bottom-0.5 border-line-1', {
            paddingLeft: 12 + depth * 16,
          })}
          onPress={isHeading ? undefined : press}
        >
          <Text style={css('flex-1 text-16', isOpen && 'text-primary text-500')}>
            {readText(node, depth ? childrenLabelKey : labelKey)}
          </Text>
          {children.length && !isHeading ? (
            <Chevron width={16} height={16} style={css('text-3 ml-8')} />
          ) : null}
        </Row>,
        isOpen && children.length ? rowsOf(children, [...parents, node]) : null,
      ]
    })

  return <ScrollArea style={css('flex-1 bg-white', style)}>{rowsOf(listOf(data), [])}</ScrollArea>
}
