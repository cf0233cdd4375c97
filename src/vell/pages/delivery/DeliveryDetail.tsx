import { useAuth } from '@/components/business/session/useAuth'
import { SlideToUnlock } from '@/components/business/screen/SlideToUnlock'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { lazyItem } from '@/kit/form/lazyItem'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconWarningCircle } from '@/kit/icons/IconWarningCircle'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { RecordRow } from '@/kit/RecordRow'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { ARRIVE_LOAD_PRE_LOADED } from '@/services/constants'
import type { ScreenProps } from '@/services/routes'
import { EnterExitConfirmCard } from './cards/EnterExitConfirmCard'
import { GuideCard } from './cards/GuideCard'
import { ImageCard } from './cards/ImageCard'
import { displayStageOf, isExitOf, isVerifiedOf, slideOf } from './stages'
import { useDriverStep } from './useDriverStep'
import { useTransport } from './useTransport'

const LowerCards = lazyItem(async () => (await import('./cards/LowerCards')).LowerCards)

/** Leads a driver through one vehicle's work: clock in, load, photograph, depart, clock in. */
export default function DeliveryDetail({ navigation, route }: ScreenProps<'/delivery/detail'>) {
  const { transportWorkOrderId } = route.params ?? {}
  const transport = useTransport(transportWorkOrderId)
  const { detail, photoUrls, phase, refresh, renew, restart, setDetail, setPhotoUrls } = transport
  const takeStep = useDriverStep(detail, photoUrls)
  const { checkAuthority } = useAuth()

  const { submit: deleteTraner } = useSubmit((id: HeldId) => Apis.enter.notice.deleteTraner({ id }), {
    success: '操作成功',
    renew,
  })
  /** Two jobs may be open, one over the other. Only the upper one was changed: the other one keeps what is loaded so far. */
  const restartOnTop = () => {
    const jobs = navigation.getState()?.routes.filter(({ name }) => name === route.name)
    if (jobs?.at(-1)?.key === route.key) return restart()
  }
  useEvent('refresh:delivery-detail', restartOnTop)
  useEvent('H5_refresh:delivery-detail', restartOnTop)

  const { noticeId, noticeMsg, noticeType, driverDelivery, partyBSignatory } = detail
  const stage = displayStageOf(detail)
  const isExit = isExitOf(detail)
  const isVerified = isVerifiedOf(detail)
  const isInspectionDue = Boolean(driverDelivery && detail.isCheckButton)
  const slide = slideOf(detail)
  const isLoading = detail.stage === 'ARRIVE_LOAD_CLOCKED'
  const isReady = !isLoading || (stage === ARRIVE_LOAD_PRE_LOADED && photoUrls.length > 0)

  const inspect = () => {
    const shared = { noticeId, transportWorkOrderId, driverDelivery, partyBSignatory }
    if (isExit) {
      const { logisticsCompanyId } = detail
      return navigation.navigate('/inspection/detail/exit', { ...shared, logisticsCompanyId })
    }
    const { transportWorkOrderCode, expressOrderId: transportId, warehouseTicketId } = detail
    const vehicle = { transportWorkOrderCode, transportId, warehouseTicketId }
    return navigation.navigate('/inspection/detail/enter', { ...shared, ...vehicle, noticeType })
  }

  const footer = isInspectionDue ? (
    <Footer>
      <View style="row items-center justify-center gap-4">
        <IconWarningCircle width={16} height={16} style={css('text-warning')} />
        <Text style="text-14 text-warning">设备未验机，请前往验机</Text>
      </View>
      <Button size="xxl" onPress={inspect}>
        前往验机
      </Button>
    </Footer>
  ) : slide && checkAuthority(slide.authority) ? (
    <Footer>
      <RecordRow size="xxl">
        <SlideToUnlock redo disabled={!isReady} style="flex-1" onComplete={takeStep}>
          {slide.label}
        </SlideToUnlock>
      </RecordRow>
    </Footer>
  ) : null

  return (
    <Page>
      <Header />
      {noticeMsg ? (
        <Banner type="danger" noIcon textStyle="text-center">
          {noticeMsg}
        </Banner>
      ) : null}
      {detail.stage ? (
        <>
          <ScrollArea style="flex-1">
            <EnterExitConfirmCard {...detail} isVerified={isVerified} />
            <GuideCard {...{ navigation, detail, stage, isExit, setDetail, setPhotoUrls }} />
            {stage === ARRIVE_LOAD_PRE_LOADED ? (
              <ImageCard
                photoUrls={photoUrls}
                onDeletePress={(index) => setPhotoUrls((held) => held.filter((_, other) => other !== index))}
              />
            ) : null}
            <LowerCards {...{ detail, setDetail, isExit, isVerified, deleteTraner }} />
          </ScrollArea>
          {footer}
        </>
      ) : (
        <EmptyStatus phase={phase} shape="cards" retry={() => void refresh()} />
      )}
    </Page>
  )
}
