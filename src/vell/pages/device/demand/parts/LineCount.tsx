import type { ReactNode } from 'react'
import { AmountStepper } from '@/components/business/fields/AmountStepper'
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
  <AmountStepper
    aria-label={`${name ?? ''}数量`}
    min={0}
    least={1}
    max={max}
    value={line.num ?? null}
    label={children ?? name}
    onChange={({ value: num }) => (num === 0 ? onRemove() : onChange({ ...line, num }))}
  />
)
