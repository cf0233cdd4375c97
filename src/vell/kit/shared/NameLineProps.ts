/*
 * Derives the props of a text whose children can be nothing but a string, null or undefined, and
 * whose callers can't set `numberOfLines`.
 */
import type { TextProps } from '../Text'

export type NameLineProps = Omit<TextProps, 'children' | 'numberOfLines'> & { children?: string | null }
