import { createElement, isValidElement } from 'react'
import type { ComponentType, ReactElement } from 'react'

/**
 * An element, or a component. A component written inside a screen's function is a new one whenever it
 * changes, and what it holds starts afresh: pass an element when it holds an input.
 */
export type SlotContent = ReactElement | ComponentType | null

export function Slot({ content }: { content?: SlotContent }) {
  if (!content) return null
  return isValidElement(content) ? content : createElement(content)
}
