import { Text } from '@/kit/Text'
import type { StylePart } from '@/kit/css'
import type { Amount } from '@/services/apis/types'
import { Yuan } from './Yuan'

type Props = { label: string; value?: Amount | null; style?: StylePart }

/** A sum in a line of text, behind what it is. */
export const NamedSum = ({ label, value, style = 'text-14 text-2' }: Props) => (
  <Text style={style}>
    {label}：
    <Yuan value={value} />
  </Text>
)
