import type { StylePart } from '@/kit/css'
import { Text } from '@/kit/Text'

type Props = { amount: string; style?: StylePart }

/** An amount with its smaller "元". */
export const Money = ({ amount, style }: Props) => (
  <Text style={style}>
    {amount}
    <Text style="text-12">元</Text>
  </Text>
)
