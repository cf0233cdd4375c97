import type { ReactNode } from 'react'
import { Badge } from './Badge'
import { css } from './css'

/** One of the states or kinds by which a list is narrowed. What it stands in takes the press. */
export const Pill = ({ isChosen, children }: { isChosen: boolean; children: ReactNode }) => (
  <Badge
    size="lg"
    shape="round"
    color={isChosen ? 'purple' : 'black'}
    type={isChosen ? 'reverse' : 'hollow'}
    style={css('height-32 ph-12', !isChosen && 'bg-white border-line-2')}
  >
    {children}
  </Badge>
)
