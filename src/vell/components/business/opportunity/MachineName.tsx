import type { StylePart } from '@/kit/css'
import type { DemandLine } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { SPUName } from '../machine/SPUName'

type Props = { line: DemandLine; style?: StylePart }

/** A wanted type of machine: how many, how long, and which models will do. */
export const MachineName = ({ line: { spuName, num, leasingDays, spuMapping }, style }: Props) => (
  <SPUName
    isCRM
    name={spuName}
    number={num}
    leasingDays={leasingDays}
    childrenNodes={spuMapping?.mappings}
    partial={spuMapping?.selectSpuType === constants.spu.select.PARTIALLY}
    style={style}
  />
)
