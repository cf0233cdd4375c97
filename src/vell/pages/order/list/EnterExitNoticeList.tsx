import { ExcavatorNoticeCard } from '@/components/business/notice/ExcavatorNoticeCard'
import { ExcavatorNoticeList } from '@/components/business/notice/ExcavatorNoticeList'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import { navigate } from '@/services/context'
import { dayText } from '@/services/dates'
import type { ScreenProps } from '@/services/routes'

const ALL = 'ALL'

/** The tabs, each with the process code of the notices that it shows. */
const statuses = [
  { label: '全部', value: ALL },
  { label: '待调度', value: 10 },
  { label: '待出库', value: 20 },
  { label: '待确认', value: 30 },
  { label: '已确认', value: 40 },
  { label: '已取消', value: 110 },
]

/** An excavator merchant's entry notices, of all his orders or of some. */
export default function EnterExitNoticeList({ route }: ScreenProps<'/order/enter-exit-list'>) {
  const { noticeType, orderIds } = route.params ?? {}
  return (
    <Page>
      <Header title="进场" />
      <ExcavatorNoticeList
        isEnterList
        statuses={statuses}
        queryFor={({ status, keyword }) => ({
          orderIds,
          keyword,
          processCodes: status === undefined || status === ALL ? undefined : [status],
        })}
        onRequest={pagesOf(Apis.excavator.enter.list)}
        renderItem={(notice) => (
          <ExcavatorNoticeCard
            data={notice}
            noticeType={noticeType ?? 'ENTER_NOTICE'}
            time={`预计交付日期：${dayText(notice.deliveryDate)}`}
            models={notice.enterDeviceList}
            onPress={() => navigate('/enter/detail', { noticeId: notice.noticeId })}
          />
        )}
      />
    </Page>
  )
}
