import { InstanceDevice } from '@/components/business/machine/InstanceDevice'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { RecordButton } from '@/kit/RecordButton'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { HeldId, OutboundDevice } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { OutboundLineCard } from './OutboundLineCard'
import { outboundCache } from './outboundCache'
import { countOf, fillLines, isComplete, totalsOf, withoutDevice } from './outboundRules'
import type { FilledLine } from './outboundRules'
import { recordOpener } from './checkRecordPage'
import { SPUMapping } from './SPUMapping'
import { useOutboundScan } from './useOutboundScan'

type LineProps = FilledLine & { noticeId: HeldId; onRemove: (device: OutboundDevice) => void }

function Line({ line, devices, noticeId, onRemove }: LineProps) {
  const { customerSellItemId: spuId, customerSellItemName, spuMapping, count } = line
  const free = Math.max(0, countOf(line) - devices.length)
  return (
    <OutboundLineCard
      name={customerSellItemName}
      count={count}
      models={<SPUMapping data={spuMapping} sellItemName={customerSellItemName} childrenNameKey="spuName" />}
      refits={listOf(line.refitStoppers).map(
        ({ refitItemFullName }) => `${refitItemFullName ?? ''}x${count ?? 0}`,
      )}
    >
      {devices.map((device, index) => {
        const { deviceInstanceId, checkRecordId, abnormalNum } = device
        const remove = { name: '确认', style: 'bg-danger', onPress: () => onRemove(device) }
        return (
          <InstanceDevice
            key={String(deviceInstanceId ?? index)}
            data={device}
            index={index}
            isChecked
            checkResultErrNum={abnormalNum}
            itemStyle="bg-fill-1"
            style="rounded-8"
            slideActions={[{ name: '移除', style: 'bg-danger', children: [remove] }]}
            onPress={recordOpener({ spuId, noticeId, deviceInstanceId, checkRecordId })}
          />
        )
      })}
      {Array.from({ length: free }, (_, index) => (
        <Text key={index} numberOfLines={1} style="text-14 pa-12 rounded-8 bg-warning-6">
          {`设备${devices.length + index + 1}：待出库`}
        </Text>
      ))}
    </OutboundLineCard>
  )
}

type Props = { noticeId: HeldId; onComplete: () => unknown }

/** The machines that a notice wants, each of them to be scanned. */
export function WaitExitStock({ noticeId, onComplete }: Props) {
  const { data, phase, refresh } = useRequest(Apis.enter.notice.getNoticeDeviceRequirements, {
    query: { noticeTicketId: noticeId },
    reloadOn: ['change:records'],
    isBeside: true,
  })
  // The inspection page adds machines to the list, and does not always send a signal.
  const picked = useRequest(outboundCache.read, {
    query: noticeId,
    refreshOnWindowFocus: true,
    reloadOn: ['H5_REFRESH_STOCK_DEVICE_DETAIL'],
    isBeside: true,
  })
  const lines = listOf(data)
  const scan = useOutboundScan({ noticeId, lines, onChange: picked.refresh })

  if (phase !== 'idle') return <EmptyStatus phase={phase} shape="cards" retry={refresh} />
  const filled = fillLines(lines, picked.data ?? [])
  const { total, checked } = totalsOf(filled)

  const remove = async (spuId: HeldId, { deviceInstanceId }: OutboundDevice) => {
    await outboundCache.change(noticeId, (entries) => withoutDevice(entries, spuId, deviceInstanceId))
    await picked.refresh()
  }
  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Text style="text-14 ph-12 pt-12">
          {`共${total}台设备，已验机`}
          <Text style="text-14 text-500 text-warning">{` ${checked} `}</Text>台
        </Text>
        {filled.map((row, index) => (
          <Line
            key={index}
            {...row}
            noticeId={noticeId}
            onRemove={(device) => void remove(row.line.customerSellItemId, device)}
          />
        ))}
      </ScrollArea>
      <Footer>
        {isComplete(filled) ? (
          <RecordButton size="xxl" onPress={onComplete}>
            {`出库完毕（共${checked}台）`}
          </RecordButton>
        ) : (
          <Button size="xxl" onPress={scan}>
            去出库
          </Button>
        )}
      </Footer>
    </>
  )
}
