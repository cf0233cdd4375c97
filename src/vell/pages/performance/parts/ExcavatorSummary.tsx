/*
 * Draws a launch's site card from its project name, address and customer, then lists the given
 * children under a titled separator. Separators stand only between children: three children get
 * two, since index 0 is skipped. A missing name or address shows as a dash, a missing customer as
 * nothing.
 */
import { Fragment } from 'react'
import type { ReactNode } from 'react'
import { Separator } from '@/kit/Separator'
import { Title } from '@/kit/Title'
import type { SiteAddress } from '@/services/apis/types'
import { SiteCard } from './SiteCard'

type Props = {
  launch: { projectName?: string | null; customerName?: string | null; projectAddr?: SiteAddress | null }
  title: string
  /** A card for each line or machine. */
  children: ReactNode[]
}

/** What an excavator merchant is about to launch. */
export const ExcavatorSummary = ({ launch, title, children }: Props) => (
  <SiteCard
    title={launch.projectName || '-'}
    lines={[`地址: ${launch.projectAddr?.detailedAddress || '-'}`, `客户: ${launch.customerName ?? ''}`]}
  >
    <Separator />
    <Title>{title}</Title>
    {children.map((line, index) => (
      <Fragment key={index}>
        {index ? <Separator /> : null}
        {line}
      </Fragment>
    ))}
  </SiteCard>
)
