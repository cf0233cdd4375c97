import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { LabelValueList } from '@/kit/LabelValueList'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { devices } from '@/services/devices'
import type { PartyRow } from './partyRows'

type Props = { side: string; color: 'orange' | 'purple'; name?: string | null; rows: PartyRow[] }

/** One side of the contract. */
export const PartyCard = ({ side, color, name, rows }: Props) => (
  <Card>
    <View style="row items-center gap-8">
      <Badge color={color}>{side}</Badge>
      <Text role="heading" style="flex-1 text-16 text-500">
        {name || '-'}
      </Text>
    </View>
    <Separator style="mv-12" />
    <LabelValueList
      alignment="justify"
      data={rows.map(({ label, value, phone }) => ({
        label,
        value: phone ? (
          <Text style="text-right" highlightedTexts={[phone]}>
            {value}
          </Text>
        ) : (
          value
        ),
        onPress: phone ? () => devices.tel(phone) : undefined,
      }))}
    />
  </Card>
)
