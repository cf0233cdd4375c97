import type { EnterDispatch, ExitDispatch } from '@/services/apis/types'
import { DistributionEnterCardExcavator, DistributionExitCardExcavator } from './distributionCards'

type Props = { isExit?: boolean; value?: (EnterDispatch & ExitDispatch) | null }

/** The notice that a dispatch is for. */
export function FormDistributionHeader({ isExit = false, value }: Props) {
  const DispatchCard = isExit ? DistributionExitCardExcavator : DistributionEnterCardExcavator
  return <DispatchCard {...value} style="ma-0 ph-0" />
}
