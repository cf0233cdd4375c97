import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

type Props = { names: readonly (readonly [label: string, name: string | null | undefined])[] }

/** Who owes, and to whom: a line for each. */
export const NameLines = ({ names }: Props) => (
  <View style="gap-4">
    {names.map(([label, name]) => (
      <Text key={label} style="text-14 text-2">
        {label}：<Text style="text-1">{name || '-'}</Text>
      </Text>
    ))}
  </View>
)
