import type { ReactNode } from 'react'
import { NumberInput } from '@/kit/NumberInput'
import type { DemandLine } from '@/services/apis/types'

type Props = {
  line: DemandLine
  name?: string | null
  max?: number
  children?: ReactNode
  onChange: (line: DemandLine) => void
  onRemove: () => void
}

/** How many of a line's machines are wanted. With none it goes; an emptied one waits for another number. */
export const LineCount = ({ line, name, max, children, onChange, onRemove }: Props) => (
  <NumberInput
    aria-label={`${name ?? ''}数量`}
    min={0}
    max={max}
    value={line.num ?? null}
    onChange={({ value }) => {
      const num = value === null ? null : Number(value)
      if (num === 0) onRemove()
      else if (num === null || Number.isInteger(num)) onChange({ ...line, num })
    }}
  >
    {children ?? name}
  </NumberInput>
)
