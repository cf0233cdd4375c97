import { SheetContent } from '@/components/business/screen/SheetContent'
import { Card } from '@/kit/Card'
import type { StylePart } from '@/kit/css'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { Amount, OverdueFigures, OverdueLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Yuan } from './Yuan'

type Props = { label: string; sum?: Amount | null; lines?: OverdueLine[] | null; tint?: StylePart }

function Part({ label, sum, lines, tint }: Props) {
  const rows = listOf(lines)
  if (!rows.length) return null
  return (
    <View style="gap-8">
      <View style="row items-baseline justify-between">
        <Text style="text-16">{label}</Text>
        <Yuan value={sum} style={['text-24 text-600', tint].filter(Boolean).join(' ')} />
      </View>
      <Tile style="gap-8">
        {rows.map(({ overdueDescription, overdueAmount }, index) => (
          <View key={index} style="row justify-between gap-12">
            <Text style="flex-1 text-14 text-2">{overdueDescription}</Text>
            <Yuan value={overdueAmount} style="text-14" />
          </View>
        ))}
      </Tile>
    </View>
  )
}

/** Which bills are late, and which soon will be. */
export const ModalContentOverdue = (figures: OverdueFigures) => (
  <SheetContent buttonText="我知道了">
    <Card style="ma-0 pa-0 gap-16">
      <Part label="已逾期" sum={figures.overdueAmount} lines={figures.overdueDetail} tint="text-danger" />
      <Part label="将逾期" sum={figures.deadlineOverdueAmount} lines={figures.upcomingOverdueDetail} />
    </Card>
  </SheetContent>
)
