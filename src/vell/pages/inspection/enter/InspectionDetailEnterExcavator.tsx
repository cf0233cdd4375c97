import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { ExcavatorMachine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { openFulfillmentPage } from '../excavatorPages'
import { InspectedCount } from '../InspectedCount'
import { useClosingSignals } from '../useClosingSignals'
import { DeviceCard } from './DeviceCard'

/** An excavator merchant's machines that come onto a site; those that are there can be inspected. */
export default function InspectionDetailEnterExcavator({
  route,
}: ScreenProps<'/inspection/detail/enter@excavator'>) {
  const { noticeId } = route.params ?? {}
  useClosingSignals('enter')
  const { data, phase, refresh } = useRequest(Apis.excavator.enter.detail, {
    query: { noticeId },
    reloadOn: ['H5_REFRESH_ENTER_INSPECTION_DETAIL'],
  })

  const machines = listOf(data?.noticeTicketDeviceInfoList)
  const arrived = machines.filter(({ canCheckDevice }) => canCheckDevice === true)
  const others = machines.filter(({ canCheckDevice }) => canCheckDevice !== true)
  const open = (page: 'enterinspection' | 'enterinspectiondetail') => (machine: ExcavatorMachine) =>
    openFulfillmentPage(page, machine.deviceInstanceInfo?.deviceInstanceId, noticeId)

  return (
    <Page>
      <Header title="进场验机" />
      {data === undefined ? (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      ) : (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <InspectedCount
            total={machines.length}
            inspected={machines.filter(({ deviceFmsInfo }) => deviceFmsInfo?.hasChecked === true).length}
          />
          {arrived.map((machine, index) => (
            <DeviceCard
              key={index}
              detail={machine}
              logisticsMethods={data?.logisticsMethod}
              toCheck={open('enterinspection')}
              toCheckDetail={open('enterinspectiondetail')}
            />
          ))}
          {others.length ? (
            <Text style="text-14 text-2 ph-12 pt-16">以下设备还未到达用车地，暂不可验机</Text>
          ) : null}
          {others.map((machine, index) => (
            <DeviceCard key={index} disabled detail={machine} />
          ))}
        </ScrollArea>
      )}
    </Page>
  )
}
