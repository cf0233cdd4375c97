import { useState } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import type { StylePart } from '@/kit/css'
import { IconCaretDown } from '@/kit/icons/IconCaretDown'
import { IconCaretUp } from '@/kit/icons/IconCaretUp'

/** So many rows show before the rest is asked for. */
const SHOWN = 3

type Props<Row> = {
  rows: Row[]
  renderRow: (row: Row, index: number) => ReactNode
  /** The place of the button below them. */
  buttonStyle: StylePart
}

/** A card's first rows, with a button for the others. */
export function FirstRows<Row>({ rows, renderRow, buttonStyle }: Props<Row>) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      {(isOpen ? rows : rows.slice(0, SHOWN)).map(renderRow)}
      {rows.length > SHOWN ? (
        <Button
          type="flat"
          hitSlop={10}
          throttleTime={0}
          aria-expanded={isOpen}
          style={buttonStyle}
          textStyle="text-12 text-2"
          IconRight={isOpen ? IconCaretUp : IconCaretDown}
          onPress={() => setIsOpen(!isOpen)}
        >
          {isOpen ? '收起' : '查看更多'}
        </Button>
      ) : null}
    </>
  )
}
