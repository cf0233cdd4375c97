import { Card } from '@/kit/Card'
import { RecordButton } from '@/kit/RecordButton'
import { Text } from '@/kit/Text'

type Props = {
  label: string
  /** Formatted for reading. */
  time: string
  /** Without it the time can't be changed. */
  onChange?: (() => unknown) | false | null
}

/** When a notice's machines come or go. */
export const NoticeTimeCard = ({ label, time, onChange }: Props) => (
  <Card style="row items-center justify-between gap-8 min-height-48">
    <Text style="flex-1 text-14">{`${label}：${time}`}</Text>
    {onChange ? (
      <RecordButton type="tertiary" size="md" onPress={onChange}>
        修改时间
      </RecordButton>
    ) : null}
  </Card>
)
