import { ExcavatorNoticeCard } from '@/components/business/notice/ExcavatorNoticeCard'
import { ExcavatorNoticeList } from '@/components/business/notice/ExcavatorNoticeList'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import type { ExitNoticeListItemExcavator } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { dayText } from '@/services/dates'
import type { ScreenProps } from '@/services/routes'

const ALL = 'ALL'
const statuses = [
  { label: '全部', value: ALL },
  { label: '待验机', value: 'WAIT_CHECK' },
  { label: '待调度', value: 'WAIT_DISPATCH' },
  { label: '待确认', value: 'WAIT_CONFIRM' },
  { label: '已确认', value: 'CONFIRMED' },
  { label: '已取消', value: 'CANCELED' },
]

const ExitNoticeCardExcavator = ({ data }: { data: ExitNoticeListItemExcavator }) => (
  <ExcavatorNoticeCard
    data={data}
    noticeType="EXIT_NOTICE"
    time={`计划退租日期：${dayText(data.estimatedLeaseEndDate)}`}
    models={data.skuDevices}
    onPress={() => navigate('/exit/detail', { noticeId: data.noticeId })}
  />
)

/** An excavator merchant's exits, all of them or those of one order. */
export default function ExitListExcavator({ route }: ScreenProps<'/exit/list'>) {
  const { orderId } = route.params ?? {}
  return (
    <Page>
      <Header />
      <ExcavatorNoticeList
        isEnterList={false}
        statuses={statuses}
        queryFor={({ status = ALL, keyword }) => ({
          orderId: orderId ?? undefined,
          keyword,
          pageStatus: status,
        })}
        onRequest={pagesOf(Apis.excavator.exit.list)}
        renderItem={(row) => <ExitNoticeCardExcavator data={row} />}
      />
    </Page>
  )
}
