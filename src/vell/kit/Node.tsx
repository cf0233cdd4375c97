import { Children } from 'react'
import type { ReactNode } from 'react'
import type { StylePart } from './css'
import { plainText } from './shared/plainText'
import { Text } from './Text'

export type NodeProps = {
  children?: ReactNode
  /** For text children; elements come with their own. */
  style?: StylePart
}

/** Shows its children, whether text or elements: for titles and messages that may be either. */
export function Node({ children, style }: NodeProps) {
  if (plainText(children) !== undefined) return <Text style={style}>{children}</Text>
  return Children.map(children, (child) =>
    typeof child === 'string' || typeof child === 'number' ? <Text style={style}>{child}</Text> : child,
  )
}
