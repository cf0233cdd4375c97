import type { ReactNode } from 'react'
import { css } from './css'
import { Node } from './Node'
import { Text } from './Text'
import { plainText } from './shared/plainText'

type Props = {
  label?: ReactNode
  /** Stands in the label's place. */
  renderLabel?: ReactNode | (() => ReactNode)
  isOptional: boolean
  isQuiet: boolean
}

/** What stands above or beside a form item. */
export function FieldLabel({ label, renderLabel, isOptional, isQuiet }: Props) {
  const style = css('text-14', isQuiet ? 'text-2' : 'text-1')
  const shown = typeof renderLabel === 'function' ? renderLabel() : (renderLabel ?? label)
  const mark = isOptional && plainText(label) !== undefined ? '（选填）' : ''
  const text = plainText(shown)
  if (text !== undefined) return <Text style={style}>{text + mark}</Text>
  return (
    <>
      <Node style={style}>{shown}</Node>
      {mark ? <Text style={style}>{mark}</Text> : null}
    </>
  )
}
