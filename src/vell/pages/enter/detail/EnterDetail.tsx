import { useState } from 'react'
import { ConfirmFile } from '@/components/business/notice/ConfirmFile'
import { DetailBaseInfo } from '@/components/business/notice/DetailBaseInfo'
import { DetailConfirmInfo } from '@/components/business/notice/DetailConfirmInfo'
import { NoticeTimeCard } from '@/components/business/notice/NoticeTimeCard'
import { NoticeVehicles } from '@/components/business/notice/NoticeVehicles'
import { shownVehicle } from '@/components/business/notice/shownVehicle'
import { useNoticeDetail } from '@/components/business/notice/useNoticeDetail'
import { useOperationCheck } from '@/components/business/notice/useOperationCheck'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { useAuth } from '@/components/business/session/useAuth'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { lazyItem } from '@/kit/form/lazyItem'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconMore } from '@/kit/icons/IconMore'
import { Modal } from '@/kit/overlays/Modal'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { HeldId, NoticeTicket, NoticeVehicle } from '@/services/apis/types'
import { minuteText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { DetailDeviceList } from './DetailDeviceList'
import { DetailMainInfo } from './DetailMainInfo'
import { deliveryFor, isBrought, isCarried, isCollected, isInspected, withVehicles } from './progress'

// Loaded later, since the card is below the screen's edge.
const DetailTrainInfo = lazyItem(async () => (await import('./DetailTrainInfo')).DetailTrainInfo)

/** Who brings the machines, when it is not simply the platform's carriers. */
function DeliveryBanners({ notice }: { notice: NoticeTicket }) {
  const texts = [
    isCollected(notice) ? '本次进场由客户自提' : notice.driverDelivery === true && '本次进场由承运司机代交付',
    isBrought(notice) && '本次进场由商家配送',
  ].filter((text) => text !== false)
  return texts.map((text) => (
    <Banner key={text} type="warning" textStyle="text-danger">
      {text}
    </Banner>
  ))
}

type Props = Partial<ParamsOf<'/enter/detail'>> & { navigation: ScreenNavigation }

function NoticeDetail(props: Props) {
  const { noticeId, warehouseTicketId, transportWorkOrderId, navigation } = props
  const { data, phase, refresh, renew } = useNoticeDetail(
    async (query) => {
      const notice = await Apis.enter.notice.detail(query)
      return notice && withVehicles(notice)
    },
    { noticeId, tracking: 'rizad_enterdetail_sw' },
  )
  const [choice, setChoice] = useState<NoticeVehicle>()
  const { checkAuthority } = useAuth()
  const check = useOperationCheck(noticeId, navigation)
  const { submit: deleteTraner } = useSubmit((id: HeldId) => Apis.enter.notice.deleteTraner({ id }), {
    success: '操作成功',
    renew,
  })

  if (!data) return waitingPage({ phase, retry: refresh })

  const { noticeStatus, noticeType } = data
  const isCancelled = noticeStatus === 'CANCEL'
  const isOpen = !isCancelled && !isInspected(data)
  const vehicles = listOf(data.transportWorkOrderList)
  const vehicle = shownVehicle(data, choice, transportWorkOrderId)
  const hasVehicles = isCarried(data) && !isCancelled && vehicles.length > 0
  const hasGroups = !isCarried(data) && listOf(data.noticeTicketOrderDevices).length > 0

  const cancel = () =>
    check('CANCEL', () => navigation.navigate('/enter/cancel', { noticeTicketId: data.noticeId, noticeType }))
  const openMenu = () => Modal.actionSheet({ actions: [{ text: '取消进场', onPress: () => void cancel() }] })
  const changeTime = () => check('MODIFY_TIME', () => navigation.navigate('/enter/change-time', { ...data }))

  return (
    <Page>
      <Header
        Right={
          isOpen && checkAuthority('ORDER_NOTICE_ENTER_CANCEL') ? (
            <Button type="flat" aria-label="更多" hitSlop={10} onPress={openMenu}>
              <IconMore width={24} height={24} style={css('text-1')} />
            </Button>
          ) : null
        }
      />
      <DeliveryBanners notice={data} />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <DetailBaseInfo {...data} />
        <NoticeTimeCard
          label="预计进场时间"
          time={minuteText(data.estimatedEnterTime)}
          onChange={isOpen && checkAuthority('ORDER_NOTICE_CHANGE_ENTER_TIME') && changeTime}
        />
        {isCarried(data) && noticeStatus === 'PROCESSING' && !vehicles.length ? (
          <Card>
            <Text style="text-14 text-2">等待承运商分派车辆</Text>
          </Card>
        ) : null}
        <ConfirmFile ops={data.ops} noticeId={noticeId} noticeType={noticeType} />
        {hasVehicles ? (
          <NoticeVehicles
            kind="ENTER_NOTICE"
            vehicles={vehicles}
            value={vehicle?.transportWorkOrderCode}
            onChange={setChoice}
          />
        ) : hasGroups ? null : (
          <DetailDeviceList {...data} />
        )}
        {vehicle && !isCancelled && noticeStatus !== 'PENDING' ? (
          <DetailMainInfo
            notice={data}
            vehicle={vehicle}
            warehouseTicketId={warehouseTicketId || data.warehouseTicketId}
            push={navigation.push}
          />
        ) : null}
        <DetailTrainInfo
          notice={data}
          vehicle={vehicle}
          push={navigation.push}
          deleteTraner={(id) => deleteTraner(id)}
        />
        <DetailConfirmInfo kind="ENTER_NOTICE" data={deliveryFor(data, vehicle)?.confirmOrder} />
      </ScrollArea>
    </Page>
  )
}

/** One entry notice of a store, followed vehicle by vehicle. */
export default function EnterDetail({ navigation, route }: ScreenProps<'/enter/detail'>) {
  const { noticeId, transportWorkOrderId } = route.params ?? {}
  // Opened again for another notice, the screen keeps nothing of the old one.
  return (
    <NoticeDetail key={`${noticeId} ${transportWorkOrderId}`} {...route.params} navigation={navigation} />
  )
}
