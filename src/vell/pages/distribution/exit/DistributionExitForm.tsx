import { DispatchCard } from '@/components/business/dispatch/DispatchCard'
import { useNoticeForm } from '@/components/business/notice/useNoticeForm'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'
import { Page } from '@/kit/Page'
import { keysOf } from '@/kit/shared/keysOf'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { ExitDistribution, HeldId } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { DistributionDeviceCountFooter } from '../parts/DistributionDeviceCountFooter'
import { SectionTitle } from '../parts/SectionTitle'
import { useLeaveOnFailure } from '../parts/useLeaveOnFailure'
import {
  gapOf,
  needsOfExit,
  openDestination,
  sentDestinations,
  withDevice,
  withoutGoneTypes,
} from './destinations'
import type { Destination } from './destinations'
import { ExitLocationCard } from './ExitLocationCard'

/** What an exit notice says of the way from the site. */
const DistributionExitCard = (notice: ExitDistribution) => (
  <DispatchCard
    title={notice.projectName}
    address={notice.useCarAddress?.detailedAddress}
    rows={[
      { label: '计划退租时间', value: notice.exitSiteTime },
      { label: '物流方式', value: notice.logisticsMethodsDesc, valueStyle: 'text-primary' },
    ]}
  />
)

function Distribution({ noticeId }: { noticeId: HeldId }) {
  const { data, phase, refresh, renew } = useRequest(Apis.distribution.acn.exitInfo, {
    query: { id: noticeId },
    reloadOn: ['change:records'],
  })
  const { values, edit, submit, isSending } = useNoticeForm(data, {
    noticeType: 'EXIT_NOTICE',
    begin: ({ toBeDispatchDevices }) => [openDestination(toBeDispatchDevices)],
    fit: withoutGoneTypes,
    send: (destinations) =>
      Apis.distribution.acn.submitExit({
        dispatchLocations: sentDestinations(destinations),
        noticeTicketId: noticeId,
      }),
    success: '调度成功',
    events: ['success:exit-distribution'],
    renew,
  })
  useLeaveOnFailure(phase, 'success:exit-distribution', 'exit')

  if (!data || !values) return waitingPage({ phase, retry: refresh })

  const lines = data.toBeDispatchDevices
  const needs = needsOfExit(lines, values)
  const gap = gapOf(values, needs)
  const locationIds = values.map(({ existLocation }) => existLocation?.locationId)
  const keys = keysOf(locationIds)
  const change = (index: number, update: (destination: Destination) => Destination) =>
    edit((all) => all.map((destination, other) => (other === index ? update(destination) : destination)))
  const explain = () =>
    Toast.show(gap > 0 ? `请先调配目的地${gap}的退场设备` : '设备已满足退场需求，无需继续分配')

  return (
    <Page>
      <Header />
      {gap ? (
        <Banner type="warning" noIcon>
          退场设备未全部分配完成，请继续分配或新增目的地
        </Banner>
      ) : null}
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <DistributionExitCard {...data} />
        <SectionTitle hint="请先确认退场设备要运往的目的地">退场设备</SectionTitle>
        {values.map((destination, index) => (
          <ExitLocationCard
            key={keys[index]}
            index={index}
            data={destination}
            locationIds={locationIds}
            noticeTicketId={noticeId}
            customerOrderId={data.customerOrderId}
            deviceCount={needs}
            onLocationChange={(picked) => change(index, () => picked)}
            onDeviceChange={(row, checked, num) =>
              change(index, (old) => withDevice(old, row, { checked, num }))
            }
            onDelete={() => edit((all) => all.filter((_, other) => other !== index))}
          />
        ))}
        <Button
          type="secondary"
          style="mh-12 mt-12"
          IconLeft={IconAddCircle}
          disabled={gap >= 0}
          onPressDisabled={explain}
          onPress={() => edit((all) => [...all, openDestination(lines)])}
        >
          新增目的地
        </Button>
      </ScrollArea>
      <DistributionDeviceCountFooter devices={needs} isSending={isSending} onSubmit={submit} />
    </Page>
  )
}

/** To which of the merchant's places the machines of an exit go. */
export default function DistributionExitForm({ route }: ScreenProps<'/distribution/exit-form'>) {
  const { noticeId } = route.params ?? {}
  return <Distribution key={noticeId} noticeId={noticeId} />
}
