import { InstanceDeviceExit } from '@/components/business/machine/InstanceDeviceExit'
import { ExcavatorLine } from '@/components/business/notice/ExcavatorLine'
import { ExcavatorNoticePage } from '@/components/business/notice/ExcavatorNoticePage'
import { NoticeTimeCard } from '@/components/business/notice/NoticeTimeCard'
import { useNoticeDetail } from '@/components/business/notice/useNoticeDetail'
import { Card } from '@/kit/Card'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import type { ExitNoticeExcavator, HeldId } from '@/services/apis/types'
import { dayText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { ExitDetaiBaseInfoExcavator } from './ExitDetaiBaseInfoExcavator'

type MachinesProps = { notice: ExitNoticeExcavator; push: ScreenNavigation['push'] }

const Machines = ({ notice, push }: MachinesProps) => {
  const { noticeId, devices, ableEditLeaseEndDate } = notice
  return listOf(devices).map((device, index) => {
    const { skuName, tags, appurtenance, hasChecked, deviceInstance } = device
    const query = objectToQuery({ deviceInstanceId: deviceInstance?.deviceInstanceId, noticeId })
    return (
      <ExcavatorLine
        key={deviceInstance?.deviceInstanceId ?? index}
        title={skuName || '-'}
        tags={tags}
        appurtenance={appurtenance}
      >
        <InstanceDeviceExit
          data={device}
          noticeId={noticeId}
          contentStyle="bg-fill-1 rounded-8"
          canChangeTime={ableEditLeaseEndDate}
          isChecked={hasChecked}
          showCheckResult={hasChecked ?? false}
          onPress={() =>
            push('/single-webview', { uri: `/v2/pages/fulfillment/exitinspectiondetail?${query}` })
          }
        />
      </ExcavatorLine>
    )
  })
}

type Props = { noticeId: HeldId; navigation: ScreenNavigation }

function ExitNotice({ noticeId, navigation }: Props) {
  const { data, phase, refresh } = useNoticeDetail(Apis.excavator.exit.detail, {
    noticeId,
    tracking: 'rizad_exitdetail_sw',
  })
  return (
    <ExcavatorNoticePage
      kind="EXIT_NOTICE"
      notice={data}
      phase={phase}

      retry={refresh}
    >
      {data ? (
        <>
          <ExitDetaiBaseInfoExcavator {...data} />
          <NoticeTimeCard label="预计退租日期" time={dayText(data.estimatedLeaseEndDate)} />
          <Card style="gap-16">
            <Title>退场信息</Title>
            <Machines notice={data} push={navigation.push} />
          </Card>
        </>
      ) : null}
    </ExcavatorNoticePage>
  )
}

/** One exit notice of an excavator merchant, with the steps that it has come. */
export default function ExitDetailExcavator({ navigation, route }: ScreenProps<'/exit/detail'>) {
  const { noticeId } = route.params ?? {}
  return <ExitNotice key={noticeId} noticeId={noticeId} navigation={navigation} />
}
