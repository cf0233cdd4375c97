import type { ReactNode } from 'react'
import { Radio } from '@/kit/Radio'
import { View } from '@/kit/View'

type Props = {
  name?: string | null
  isChecked?: boolean | null
  onToggle: () => void
  /** Shown instead of the plain name. */
  children?: ReactNode
}

/** The head of a line that is taken along or left out: a press anywhere on it switches between the two. */
export const LineChoice = ({ name, isChecked, onToggle, children }: Props) => (
  <Radio
    value={Boolean(isChecked)}
    label={children ? <View style="flex-1 ml-10">{children}</View> : name}
    labelStyle="text-500"
    style="flex-1 min-height-40"
    onChange={onToggle}
  />
)
