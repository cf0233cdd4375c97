import { DetailCardDevice } from '@/components/business/order/DetailCardDevice'
import { DetailHeader } from '@/components/business/order/DetailHeader'
import { ShareButton } from '@/components/business/order/ShareButton'
import { shareOrder } from '@/components/business/order/shareOrder'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Banner } from '@/kit/Banner'
import { lazyItem } from '@/kit/form/lazyItem'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId, LeaseOrder } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { useLeaseOrderButtons } from './useLeaseOrderButtons'

const LowerCards = lazyItem(async () => (await import('./LowerCards')).LowerCards)

type ActionsProps = { order: LeaseOrder; readOnly?: boolean; renew: () => unknown }

function Actions({ order, readOnly, renew }: ActionsProps) {
  const buttons = useLeaseOrderButtons(order, renew)
  return readOnly || !buttons.length ? null : <FooterButtonBar buttonList={buttons} />
}

function OrderDetail({ id, readOnly }: { id: HeldId; readOnly?: boolean }) {
  const { data, phase, refresh, renew } = useRequest(Apis.leagueOrder.detail, {
    query: { orderId: id },
    refreshOnWindowFocus: true,
  })
  const refits = useRequest(Apis.business.queryOrderDetailConfig, { query: { orderId: id } })
  if (!data) return waitingPage({ phase, retry: refresh })

  const { status, orderCustomerInfoVo } = data
  const warning = orderCustomerInfoVo?.dishonestFlag === true && orderCustomerInfoVo.dishonestToast
  return (
    <Page>
      <Header
        Right={status === 'CANCEL' ? null : <ShareButton onPress={() => shareOrder({ id, status })} />}
      />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <DetailHeader detailData={data} />
        <DetailCardDevice detailData={data} />
        <LowerCards orderId={id} detailData={data} refits={refits} />
      </ScrollArea>
      {warning ? (
        <Banner type="warning" noIcon>
          {warning}
        </Banner>
      ) : null}
      <Actions order={{ ...data, id }} readOnly={readOnly} renew={renew} />
      {data.releaseAmountFlag && status === 'END' ? (
        <Banner type="warning" noIcon>
          预付资金已释放，本订单已自动结束
        </Banner>
      ) : null}
    </Page>
  )
}

/** One lease order of a store, from which everything leads on that can be done with it. */
export default function SignOrderDetail({ route }: ScreenProps<'/order/sign-order-detail'>) {
  const { id, readOnly } = route.params ?? {}
  // Opened again for another order, the screen keeps nothing of the old one.
  return <OrderDetail key={id} id={id} readOnly={readOnly} />
}
