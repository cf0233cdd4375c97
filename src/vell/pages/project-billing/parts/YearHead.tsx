import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount } from '@/services/apis/types'
import { Yuan } from './Yuan'

type Props = { year?: Amount | null; label: string; sum?: Amount | null }

/** Stands over a year's bills. */
export const YearHead = ({ year, label, sum }: Props) => (
  <View style="row items-center justify-between pt-12">
    <Text style="text-14 text-2">
      {year ?? ''}- {label}
    </Text>
    <Yuan value={sum} style="text-14 text-600" />
  </View>
)
