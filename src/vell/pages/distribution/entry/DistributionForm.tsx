import { DispatchCard } from '@/components/business/dispatch/DispatchCard'
import { useNoticeForm } from '@/components/business/notice/useNoticeForm'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { EntryDistribution, HeldId } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { DistributionDeviceCountFooter } from '../parts/DistributionDeviceCountFooter'
import { SectionTitle } from '../parts/SectionTitle'
import { useLeaveOnFailure } from '../parts/useLeaveOnFailure'
import { EnterLocationCard } from './EnterLocationCard'
import { needsOfPlan, planOf, sentPlan, withChoice, withStock } from './plan'

/** What an entry notice says of the way to the site. */
const DistributionEnterCard = (notice: EntryDistribution) => (
  <DispatchCard
    title={notice.projectName}
    address={notice.useCarAddress?.detailedAddress}
    rows={[
      { label: '预计进场日期', value: notice.enterSiteTime },
      { label: '物流方式', value: notice.logisticsMethodsDesc, valueStyle: 'text-primary' },
    ]}
  />
)

function Distribution({ noticeId }: { noticeId: HeldId }) {
  const { data, phase, refresh, renew } = useRequest(Apis.distribution.acn.info, {
    query: { id: noticeId },
    reloadOn: ['change:records'],
  })
  const { values, edit, submit, isSending } = useNoticeForm(data, {
    noticeType: 'ENTER_NOTICE',
    begin: planOf,
    fit: withStock,
    send: (plan) =>
      Apis.distribution.acn.submit({ dispatchLocations: sentPlan(plan), noticeTicketId: noticeId }),
    success: '进场调度提交成功',
    events: ['success:enter-distribution'],
    renew,
  })
  useLeaveOnFailure(phase, 'success:enter-distribution', 'enter')

  if (!data || !values) return waitingPage({ phase, retry: refresh })
  const needs = needsOfPlan(data, values)
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <DistributionEnterCard {...data} />
        <SectionTitle hint="默认展示系统推荐的出库方案，可自行调配">进场设备</SectionTitle>
        {values.map((location, index) => (
          <EnterLocationCard
            key={index}
            index={index}
            data={location}
            noticeTicketId={noticeId}
            deviceCount={needs}
            onDeviceCountChange={(device, chosen) =>
              edit((plan) => withChoice(plan, [index, device], chosen))
            }
          />
        ))}
      </ScrollArea>
      <DistributionDeviceCountFooter devices={needs} isSending={isSending} onSubmit={submit} />
    </Page>
  )
}

/** From which of the merchant's places the machines of an entry come. */
export default function DistributionForm({ route }: ScreenProps<'/distribution/form'>) {
  const { noticeId } = route.params ?? {}
  return <Distribution key={noticeId} noticeId={noticeId} />
}
