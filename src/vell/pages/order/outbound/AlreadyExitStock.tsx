import { InstanceDevice } from '@/components/business/machine/InstanceDevice'
import { css } from '@/kit/css'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { List } from '@/kit/List'
import { EmptyStatus } from '@/kit/ListStatus'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, OutboundSection } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { OutboundLineCard } from './OutboundLineCard'
import { recordOpener } from './checkRecordPage'

type SectionProps = { section: OutboundSection; index: number; noticeId: HeldId }

function Section({ section, index, noticeId }: SectionProps) {
  const { locationName, areaAddressModel } = section.existLocationVO ?? {}
  const { provinceName, cityName, districtName, address } = areaAddressModel ?? {}
  return (
    <>
      <View style="ph-12 pt-16 gap-4">
        <Text style="text-16 text-500">{`存放地${index + 1}：${locationName || '-'}`}</Text>
        <Text style="text-12 text-2">
          {[provinceName, cityName, districtName, address].filter(Boolean).join('') || '-'}
        </Text>
      </View>
      {listOf(section.spuObjList).map((line, lineIndex) => (
        <OutboundLineCard
          key={lineIndex}
          name={line.sellItemName}
          count={line.requireCount}
          isDone
          refits={listOf(line.retrofitItemsVOList).map(
            ({ refitItemFullName }) => `${refitItemFullName ?? ''} ×${line.requireCount ?? 0}`,
          )}
        >
          {listOf(line.deviceInstanceObjList).map((device, position) => {
            const { deviceInstanceId, checkRecordId, abNormalItemCount } = device
            const record = { spuId: line.sellItemId, noticeId, deviceInstanceId, checkRecordId }
            return (
              <InstanceDevice
                key={String(deviceInstanceId ?? position)}
                data={device}
                index={position}
                isChecked
                checkResultErrNum={abNormalItemCount}
                itemStyle="bg-fill-1 rounded-8"
                onPress={recordOpener(record, true)}
              />
            )
          })}
        </OutboundLineCard>
      ))}
    </>
  )
}

/** What has left the warehouses for a notice, by where it stood. */
export function AlreadyExitStock({ noticeId }: { noticeId: HeldId }) {
  const { data, phase, refresh } = useRequest(Apis.order.stock.newListV3, {
    query: { noticeTicketId: noticeId },
    refreshOnWindowFocus: true,
  })
  if (phase !== 'idle') return <EmptyStatus phase={phase} shape="cards" retry={refresh} />
  const { totalDevice, lendingTotalDevice } = data ?? {}
  const lent = lendingTotalDevice ? `，含${lendingTotalDevice}台借入设备` : ''
  return (
    <List
      data={data?.ticketRequireDeviceObjList}
      renderItem={({ item, index }) => <Section section={item} index={index} noticeId={noticeId} />}
      ListHeaderComponent={
        <View style="row items-center gap-8 ph-12 pv-12 bg-white">
          <IconCheckCircleFilled width={20} height={20} style={css('text-success')} />
          <Text style="text-14">{`共出库${totalDevice ?? 0}台设备${lent}`}</Text>
        </View>
      }
      ListFooterComponent={<View style="height-12" />}
    />
  )
}
