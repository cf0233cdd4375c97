import { useRef } from 'react'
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

/** How many of a line's machines are wanted. A line set to 0 is removed once its box is left; an emptied box stays. */
export function LineCount({ line, name, max, children, onChange, onRemove }: Props) {
  const isTyping = useRef(false)
  return (
    <AmountStepper
      aria-label={`${name ?? ''}数量`}
      min={0}
      max={max}
      value={line.num ?? null}
      label={children ?? name}
      onFocus={() => {
        isTyping.current = true
      }}
      onBlur={() => {
        isTyping.current = false
        if (line.num === 0) onRemove()
      }}
      onChange={({ value: num }) =>
        num === 0 && !isTyping.current ? onRemove() : onChange({ ...line, num })
      }
    />
  )
}
