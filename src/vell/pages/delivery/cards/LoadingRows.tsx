import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Expander } from '@/kit/Expander'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconCloseCircle } from '@/kit/icons/IconCloseCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { LoadedMachine } from '@/services/apis/types'

type Props = { rows: LoadedMachine[]; onRemove: (index: number) => void }

const shown = 10

/** The machines of a line while the vehicle is being loaded, each with its number in the line. */
export function LoadingRows({ rows, onRemove }: Props) {
  const draw = (row: LoadedMachine, index: number) => (
    <LoadingRow key={index} row={row} index={index} onRemove={() => onRemove(index)} />
  )
  const folded = rows.slice(shown)
  return (
    <View style="gap-8">
      {rows.slice(0, shown).map(draw)}
      {folded.length ? (
        <Expander dense openText="查看全部">
          <View style="gap-8">{folded.map((row, index) => draw(row, index + shown))}</View>
        </Expander>
      ) : null}
    </View>
  )
}

type RowProps = { row: LoadedMachine; index: number; onRemove: () => void }

const LoadingRow = ({ row: { loaded, selfNo }, index, onRemove }: RowProps) => (
  <View
    style={css('row items-center gap-8 min-height-44 ph-12 rounded-8', loaded ? 'bg-fill-1' : 'bg-caution-6')}
  >
    {loaded ? <IconCheckCircleFilled width={18} height={18} style={css('text-success')} /> : null}
    <Text style="flex-1 text-14">
      {`${loaded ? '设备' : '待装'}${index + 1}：`}
      <Text style="text-600">{selfNo ?? ''}</Text>
    </Text>
    {loaded ? (
      <Button type="flat" aria-label={`移除设备${index + 1}`} hitSlop={14} onPress={onRemove}>
        <IconCloseCircle width={18} height={18} style={css('text-3')} />
      </Button>
    ) : null}
  </View>
)
