import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { LabelValues } from '@/kit/LabelValues'

type Props = {
  caption?: string
  name?: string | null
  rows: { label: string; value?: string | null }[]
  labelWidth?: number
  onConfirm: () => void
}

/** The record that was tapped, to be looked at before it is taken. */
export const PickedRecord = ({ caption = '详细信息', name, rows, labelWidth = 68, onConfirm }: Props) => (
  <ScrollArea style="flex-1">
    <Text style="text-14 text-2 mh-12 mt-12">{caption}</Text>
    <Card style="mt-8 gap-12">
      <Text style="text-20 text-600">{name || '-'}</Text>
      <LabelValues data={rows} labelWidth={labelWidth} />
    </Card>
    <Button size="xl" style="mh-12 mt-24" onPress={onConfirm}>
      确认添加
    </Button>
  </ScrollArea>
)
