import { CrossTable } from '@/kit/CrossTable'
import { Empty } from '@/kit/Empty'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount, DeviceFigures, DeviceStatistics } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

const columns: { title: string; key: keyof DeviceFigures }[] = [
  { title: '总数', key: 'total' },
  { title: '待租数', key: 'waitRent' },
  { title: '出租率', key: 'goOutRatio' },
]

/** A share in per cent, as a bar under its figure. */
function Share({ value }: { value?: Amount | null }) {
  const text = String(value ?? '-')
  const share = text.endsWith('%') ? Math.min(100, Math.max(0, parseFloat(text))) : NaN
  return (
    <View style="items-center gap-4">
      <Text style="text-13 text-center">{text}</Text>
      {share >= 0 ? (
        <View aria-hidden style="width-48 height-4 rounded-2 bg-fill-1 overflow-hidden">
          <View style={`height-4 bg-primary width-${share}%`} />
        </View>
      ) : null}
    </View>
  )
}

/** The types of machine with their figures, and the sum of all last. */
export function DeviceTable({ figures }: { figures: DeviceStatistics | null }) {
  const { statistics, totalStatistic } = figures ?? {}
  const rows = listOf(statistics)
  if (!rows.length) return <Empty />
  const all = totalStatistic ? [...rows, { ...totalStatistic, goodName: '汇总' }] : rows
  return (
    <CrossTable
      crossHeader={{ title: '设备型号' }}
      columnHeaders={columns}
      rowHeaders={all.map(({ goodName }) => ({ title: goodName || '-' }))}
      data={all.map((row) =>
        columns.map(({ key }) => ({
          key,
          title: String(row[key] ?? '-'),
          render: key === 'goOutRatio' ? <Share value={row[key]} /> : undefined,
        })),
      )}
    />
  )
}
