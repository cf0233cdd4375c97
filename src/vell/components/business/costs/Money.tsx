import type { StylePart } from '@/kit/css'
import { Figure } from '@/kit/Figure'

type Props = { amount: string; style?: StylePart }

/** An amount with its smaller "元". */
export const Money = ({ amount, style }: Props) => <Figure value={amount} unit="元" style={style} />
