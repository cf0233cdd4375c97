import { InstanceDeviceExcavator } from '@/components/business/machine/InstanceDeviceExcavator'
import { ExcavatorLine } from '@/components/business/notice/ExcavatorLine'
import { ExcavatorNoticePage } from '@/components/business/notice/ExcavatorNoticePage'
import { stepOf } from '@/components/business/notice/noticeSteps'
import { NoticeTimeCard } from '@/components/business/notice/NoticeTimeCard'
import { useNoticeDetail } from '@/components/business/notice/useNoticeDetail'
import { Card } from '@/kit/Card'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import type { ExcavatorEnterNotice, HeldId } from '@/services/apis/types'
import { dayText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { EnterDetailBaseInfoExcavator } from './EnterDetailBaseInfoExcavator'

/** The step at which the machines are on the site, and their days of delivery may still be corrected. */
const CUSTOMER_CONFIRMS = 30

type MachinesProps = { notice: ExcavatorEnterNotice; push: ScreenNavigation['push'] }

/** The chosen machines, or the wanted types until machines were chosen. */
function Machines({ notice, push }: MachinesProps) {
  const { noticeId, processCode } = notice
  if ((stepOf(processCode) ?? 0) < 2) {
    return listOf(notice.enterDeviceList).map(({ skuName, count, tags, appurtenance }, index) => (
      <ExcavatorLine
        key={index}
        title={skuName || '-'}
        count={count ?? null}
        tags={tags}
        appurtenance={appurtenance}
      />
    ))
  }
  return listOf(notice.noticeTicketDeviceInfoList).map((entry, index) => {
    const machine = { ...entry.deviceInstanceInfo, ...entry.deviceFmsInfo }
    const query = objectToQuery({ deviceInstanceId: machine.deviceInstanceId, noticeId })
    return (
      <ExcavatorLine
        key={machine.deviceInstanceId ?? index}
        title={`设备${index + 1}：${entry.skuName || '-'}`}
        tags={entry.tags}
        appurtenance={entry.appurtenance}
      >
        <InstanceDeviceExcavator
          data={machine}
          noticeId={noticeId}
          contentStyle="bg-fill-1 rounded-8"
          canChangeTime={processCode === CUSTOMER_CONFIRMS}
          isChecked={machine.hasChecked}
          checkResultErrNum={machine.checkResultErrNum}
          showCheckResult={entry.canCheckDevice}
          onPress={() =>
            push('/single-webview', { uri: `/v2/pages/fulfillment/outboundinspectiondetail?${query}` })
          }
        />
      </ExcavatorLine>
    )
  })
}

type Props = { noticeId: HeldId; navigation: ScreenNavigation }

function NoticeDetail({ noticeId, navigation }: Props) {
  const { data, phase, refresh } = useNoticeDetail(Apis.excavator.enter.detail, {
    noticeId,
    tracking: 'rizad_enterdetail_sw',
  })
  return (
    <ExcavatorNoticePage
      kind="ENTER_NOTICE"
      notice={data}
      phase={phase}

      retry={refresh}
    >
      {data ? (
        <>
          <EnterDetailBaseInfoExcavator {...data} />
          <NoticeTimeCard label="预计交付日期" time={dayText(data.deliveryDate)} />
          <Card style="gap-16">
            <Title>进场信息</Title>
            <Machines notice={data} push={navigation.push} />
          </Card>
        </>
      ) : null}
    </ExcavatorNoticePage>
  )
}

/** One entry notice of an excavator merchant, with the steps that it has come. */
export default function EnterDetailExcavator({ navigation, route }: ScreenProps<'/enter/detail'>) {
  const { noticeId } = route.params ?? {}
  return <NoticeDetail key={noticeId} noticeId={noticeId} navigation={navigation} />
}
