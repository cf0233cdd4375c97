import { useEffect, useRef } from 'react'
import { DetailCardAttachments } from '@/components/business/order/DetailCardAttachments'
import { DetailCardContacts } from '@/components/business/order/DetailCardContacts'
import { DetailCardDevice } from '@/components/business/order/DetailCardDevice'
import { DetailCardSettlementTerm } from '@/components/business/order/DetailCardSettlementTerm'
import { DetailHeader } from '@/components/business/order/DetailHeader'
import { ShareButton } from '@/components/business/order/ShareButton'
import { shareOrder } from '@/components/business/order/shareOrder'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { Banner } from '@/kit/Banner'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId, LeaseOrder } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { RefitCard } from './RefitCard'
import { useLeaseOrderButtons } from './useLeaseOrderButtons'

const links = [
  ['费用分担', '/league-order/detail/costs-page'],
  ['计费约定', '/league-order/detail/valuation-page'],
  ['主体信息', '/league-order/detail/subject-page'],
  ['施工信息', '/league-order/detail/construction-page'],
] as const

/** The lists show an order's state too: they hear when a reload brings another one. */
function useStateNews(status: string | null | undefined) {
  const last = useRef(status)
  useEffect(() => {
    if (last.current && status && last.current !== status) eventEmitter.emit('refresh:order-list')
    last.current = status ?? last.current
  }, [status])
}

type ActionsProps = { order: LeaseOrder; isHidden: boolean; refresh: () => unknown }

function Actions({ order, isHidden, refresh }: ActionsProps) {
  const buttons = useLeaseOrderButtons(order, refresh)
  return buttons.length && !isHidden ? <FooterButtonBar buttonList={buttons} /> : null
}

type Props = { id: HeldId; readOnly?: boolean; navigation: ScreenNavigation }

function OrderDetail({ id, readOnly, navigation }: Props) {
  const { data, phase, isOutdated, refresh } = useRequest(Apis.leagueOrder.detail, {
    query: { orderId: id },
    refreshOnWindowFocus: true,
  })
  useStateNews(data?.status)
  if (!data) {
    return (
      <Page>
        <Header title="订单详情" />
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      </Page>
    )
  }

  const { status, orderCustomerInfoVo } = data
  const warning = orderCustomerInfoVo?.dishonestFlag === true && orderCustomerInfoVo.dishonestToast
  return (
    <Page>
      <Header
        title="订单详情"
        Right={status === 'CANCEL' ? null : <ShareButton onPress={() => shareOrder({ id, status })} />}
      />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <DetailHeader detailData={data} />
        <DetailCardDevice detailData={data} />
        <RefitCard orderId={id} />
        <DetailCardContacts detailData={data} />
        <DetailCardSettlementTerm detailData={data} />
        <Card type="rows">
          {links.map(([label, page]) => (
            <Row key={page} label={label} onPress={() => navigation.navigate(page, { detailData: data })} />
          ))}
        </Card>
        <DetailCardAttachments detailData={data} />
      </ScrollArea>
      {warning ? (
        <Banner type="warning" noIcon>
          {warning}
        </Banner>
      ) : null}
      <Actions order={{ ...data, id }} isHidden={Boolean(readOnly) || isOutdated} refresh={refresh} />
      {data.releaseAmountFlag && status === 'END' ? (
        <Banner type="warning" noIcon>
          预付资金已释放，本订单已自动结束
        </Banner>
      ) : null}
    </Page>
  )
}

/** One lease order of a store, from which everything leads on that can be done with it. */
export default function SignOrderDetail({ navigation, route }: ScreenProps<'/order/sign-order-detail'>) {
  const { id, readOnly } = route.params ?? {}
  // Opened again for another order, the screen keeps nothing of the old one.
  return <OrderDetail key={id} id={id} readOnly={readOnly} navigation={navigation} />
}
