import { css } from '@/kit/css'
import { PowerfulText } from '@/kit/PowerfulText'
import type { PowerfulTextProps } from '@/kit/PowerfulText'
import { settlementClause } from './settlementClause'
import type { SettlementData } from './settlementClause'

type Props = Omit<PowerfulTextProps, 'children'> & {
  data?: SettlementData | null
  /** The data is an opportunity: what is prepaid follows from its machines. */
  forBusiness?: boolean
}

/** The payment clause of a lease contract with the contract's own figures. */
export function SettlementTerms({ data, forBusiness = false, style, ...props }: Props) {
  const clause = settlementClause(data ?? {}, forBusiness)
  if (!clause) return null
  return (
    <PowerfulText {...props} style={css('text-12 text-2', style)}>
      {clause}
    </PowerfulText>
  )
}
