import { useState } from 'react'
import { ConfirmFile } from '@/components/business/notice/ConfirmFile'
import { DetailBaseInfo } from '@/components/business/notice/DetailBaseInfo'
import { DetailConfirmInfo } from '@/components/business/notice/DetailConfirmInfo'
import { NoticeTimeCard } from '@/components/business/notice/NoticeTimeCard'
import { NoticeVehicles } from '@/components/business/notice/NoticeVehicles'
import { shownVehicle } from '@/components/business/notice/shownVehicle'
import { useNoticeDetail } from '@/components/business/notice/useNoticeDetail'
import { useOperationCheck } from '@/components/business/notice/useOperationCheck'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { useAuth } from '@/components/business/session/useAuth'
import { Banner } from '@/kit/Banner'
import { lazyItem } from '@/kit/form/lazyItem'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { NoticeVehicle } from '@/services/apis/types'
import { minuteText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { DetailDeviceList } from './DetailDeviceList'
import { DetailMainInfo, DetailMainInfoOld } from './DetailMainInfo'
import { carriersOf, changesOf, confirmationOf } from './progress'

// Loaded later, since the card is below the screen's edge.
const DetailDamageInfo = lazyItem(async () => (await import('./DetailDamageInfo')).DetailDamageInfo)

type Props = Partial<ParamsOf<'/exit/detail'>> & { navigation: ScreenNavigation }

function ExitNotice({ noticeId, transportWorkOrderId, navigation }: Props) {
  const { data, phase, refresh } = useNoticeDetail(Apis.enter.notice.exitDetail, {
    noticeId,
    tracking: 'rizad_exitdetail_sw',
  })
  const [choice, setChoice] = useState<NoticeVehicle>()
  const { checkAuthority } = useAuth()
  const check = useOperationCheck(noticeId, navigation)
  if (!data) return waitingPage({ phase, retry: refresh })

  const { noticeStatus, noticeType } = data
  const vehicles = listOf(data.transportWorkOrderList)
  const vehicle = shownVehicle(data, choice, transportWorkOrderId)
  const code = vehicle?.transportWorkOrderCode
  const isByDriver = data.driverDelivery === true
  const isOnVehicles = vehicles.length > 0 && noticeStatus !== 'PENDING' && noticeStatus !== 'CANCEL'

  const changes = changesOf(data)
  const changeTime = () => check('MODIFY_TIME', () => navigation.navigate('/enter/change-time', { ...data }))
  const buttons = [
    changes.devices &&
      checkAuthority('ORDER_NOTICE_CHANGE_EXIT_DEVICE') && {
        title: '修改退场设备',
        waits: true,
        onPress: () => check('MODIFY_DEVICE', () => navigation.navigate('/exit/change-device', { ...data })),
      },
    changes.cancel &&
      checkAuthority('ORDER_NOTICE_EXIT_CANCEL') && {
        title: '取消退场',
        onPress: () =>
          check('CANCEL', () =>
            navigation.navigate('/enter/cancel', { noticeTicketId: data.noticeId, noticeType }),
          ),
      },
  ].flatMap((button) => (data.noticeId && button ? [{ ...button, type: 'tertiary' } as const] : []))

  return (
    <Page>
      <Header />
      {carriersOf(data).map((text) => (
        <Banner key={text} type="warning" textStyle="text-danger">
          {text}
        </Banner>
      ))}
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <DetailBaseInfo {...data} />
        <NoticeTimeCard
          label="计划退租时间"
          time={minuteText(data.releaseTime)}
          onChange={changes.time && checkAuthority('ORDER_NOTICE_CHANGE_EXIT_TIME') && changeTime}
        />
        <ConfirmFile ops={data.ops} noticeId={noticeId} noticeType={noticeType} />
        {!isByDriver ? (
          <DetailMainInfoOld notice={data} push={navigation.push} />
        ) : isOnVehicles ? (
          <NoticeVehicles kind="EXIT_NOTICE" vehicles={vehicles} value={code} onChange={setChoice} />
        ) : (
          <DetailDeviceList {...data} />
        )}
        {isByDriver && isOnVehicles && code ? (
          <DetailMainInfo notice={data} code={code} push={navigation.push} />
        ) : null}
        <DetailConfirmInfo kind="EXIT_NOTICE" data={confirmationOf(data, vehicle)} />
        <DetailDamageInfo {...data} />
      </ScrollArea>
      {buttons.length ? <FooterButtonBar buttonList={buttons} /> : null}
    </Page>
  )
}

/** One exit notice of a store. */
export default function ExitDetail({ navigation, route }: ScreenProps<'/exit/detail'>) {
  const { noticeId, transportWorkOrderId } = route.params ?? {}
  // Opened again for another notice, the screen keeps nothing of the old one.
  return <ExitNotice key={`${noticeId} ${transportWorkOrderId}`} {...route.params} navigation={navigation} />
}
