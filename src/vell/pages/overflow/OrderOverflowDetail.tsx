import { useEffect, useEffectEvent, useRef } from 'react'
import { DetailCardAttachments } from '@/components/business/order/DetailCardAttachments'
import { DetailCardContacts } from '@/components/business/order/DetailCardContacts'
import { DetailCardDevice } from '@/components/business/order/DetailCardDevice'
import { DetailCardSettlementTerm } from '@/components/business/order/DetailCardSettlementTerm'
import { ShareButton } from '@/components/business/order/ShareButton'
import { shareOrder } from '@/components/business/order/shareOrder'
import { FileViewer } from '@/components/business/viewers/FileViewer'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { RecordButton } from '@/kit/RecordButton'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Title } from '@/kit/Title'
import { Apis } from '@/services/apis'
import type { HeldId, LeaseOrder } from '@/services/apis/types'
import { envConfig } from '@/services/environments'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { askToShowFace } from '@/services/permission'
import type { ScreenProps } from '@/services/routes'
import { OverflowDetailHeader } from './OverflowDetailHeader'
import { isUnsigned } from './signing'

/** The address of the page on which the merchant signs; silent when the platform says that he may not. */
async function askToSign(id: HeldId) {
  if (!(await Apis.merchant.order.startSign({ id }))) throw new Error()
  const uri = await Apis.merchant.order.signUri({
    id,
    redirectUrl: `${envConfig.LEAGUE_WEB_BASE_URL}/v2/pages/common/exit-webview`,
  })
  if (!uri) throw new Error('暂时无法签约，请稍后重试')
  return uri
}

/** Tells the merchant, once he is back from signing, that it went through. */
function useSigningNews(order: LeaseOrder | null | undefined) {
  const opened = useRef<LeaseOrder>(undefined)
  const tell = useEffectEvent((newest: LeaseOrder) => {
    if (!opened.current || opened.current.id !== newest.id) opened.current = newest
    const isNew = opened.current.status !== newest.status
    if (isNew && newest.status === 'COMPLETED_SIGN') Toast.show('您已完成签约，正在通知客户签约')
  })
  useEffect(() => {
    if (order) tell(order)
  }, [order])
}

/** An order that the platform has handed over: the merchant signs it, then sends it to the customer. */
export default function OrderOverflowDetail({ navigation, route }: ScreenProps<'/overflow/order/detail'>) {
  const { id } = route.params ?? {}
  const { data, phase, refresh, renew } = useRequest(Apis.merchant.order.detail, {
    query: { orderId: id },
    refreshOnWindowFocus: true,
  })
  useSigningNews(data)
  const isStillFocused = useIsStillFocused()
  const { submit: sign } = useSubmit(askToSign, {
    validate: askToShowFace,
    renew,
    onDone(uri) {
      if (!isStillFocused()) return
      navigation.push('/single-webview', {
        uri,
        nativeTitle: '签约',
        applicationNameForUserAgent: 'app_embed',
      })
    },
  })

  if (!data) return waitingPage({ phase, retry: refresh })

  const { status } = data
  const files = listOf(data.orderAttachmentList)
  const share = () => shareOrder({ id, status })
  return (
    <Page>
      <Header Right={status === 'CANCEL' ? null : <ShareButton onPress={share} />} />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <OverflowDetailHeader detailData={data} />
        <DetailCardDevice detailData={data} />
        <DetailCardContacts detailData={data} showLessor={false} />
        <DetailCardSettlementTerm detailData={data} />
        <Card type="rows">
          <Row
            label="费用分担"
            onPress={() => navigation.navigate('/league-order/detail/costs-page', { detailData: data })}
          />
        </Card>
        {isUnsigned(status) ? <DetailCardAttachments detailData={data} overflowOrder /> : null}
        {!isUnsigned(status) && files.length ? (
          <Card type="rows">
            <Title role="heading" style="min-height-48">
              附件
            </Title>
            {files.map(({ fileName, url }, index) => (
              <Row
                key={index}
                label={fileName}
                onPress={() => FileViewer.open({ title: '租赁清单', value: [{ fileName, url }] })}
              />
            ))}
          </Card>
        ) : null}
      </ScrollArea>
      {isUnsigned(status) ? (
        <Footer>
          <RecordButton size="xxl" onPress={() => (status === 'WAIT_SIGN' ? share() : void sign(id))}>
            去签约
          </RecordButton>
        </Footer>
      ) : null}
    </Page>
  )
}
