import { useEffect } from 'react'
import { AuthorizedPeople } from '@/components/business/order/DetailCardContacts'
import { useOrderButtons } from '@/components/business/order/useOrderButtons'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { ShareButton } from '@/components/business/order/ShareButton'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconAdd } from '@/kit/icons/IconAdd'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { RecordButton } from '@/kit/RecordButton'
import { ScrollArea } from '@/kit/ScrollArea'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { ContractDevices } from './ContractDevices'
import { ExcavatorStatus } from './ExcavatorStatus'
import { OrderLinks } from './OrderLinks'
import { usePickedPeople } from './usePickedPeople'

/** Says once that the customer's names were updated, however often the order is loaded again. */
function useRenewalNews(isRenewed: boolean) {
  useEffect(() => {
    if (isRenewed) Toast.show('已更新客户姓名、企业名称等信息')
  }, [isRenewed])
}

type Props = { id: HeldId; readOnly?: boolean; navigation: ScreenNavigation }

function OrderDetail({ id, readOnly, navigation }: Props) {
  const order = useRequest(Apis.excavator.order.detail, {
    query: { orderId: id },
    refreshOnWindowFocus: true,
    reloadOn: ['refresh:order-detail'],
  })
  const { data, phase, refresh } = order
  const { people, retry } = usePickedPeople(id, order)
  const { buttons, wechatShareHandler } = useOrderButtons({ data })
  useRenewalNews(Boolean(data?.refreshCustomerFlag))

  const choosePeople = () =>
    navigation.navigate('/league-order/create/authorizer-list', {
      id,
      customerId: data?.lesseeId,
      fromList: people,
    })

  return (
    <Page>
      <Header Right={data ? <ShareButton onPress={wechatShareHandler} /> : null} />
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <ExcavatorStatus order={data} navigation={navigation} />
          <OrderLinks rows={data.detailButtons} navigation={navigation} />
          <ContractDevices order={data} navigation={navigation} />
          <Card style="gap-12">
            <View style="row items-center justify-between min-height-28">
              <Title>承租方授权人</Title>
              {data.status === 'WAIT_SIGN' || data.status === 'APPROVE_NO_PASS' ? (
                <RecordButton size="sm" type="secondary" IconLeft={IconAdd} onPress={choosePeople}>
                  更多授权人
                </RecordButton>
              ) : null}
            </View>
            {retry ? <RetryBanner retry={retry}>授权人尚未保存</RetryBanner> : null}
            <AuthorizedPeople
              people={people}
              badge="签约人"
              isSigner={({ signatoryFlag, contractSignerFlag }) =>
                Boolean(signatoryFlag || contractSignerFlag)
              }
            />
          </Card>
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
      {data && buttons.length && !readOnly ? <FooterButtonBar buttonList={buttons} /> : null}
    </Page>
  )
}

/** One lease order of an excavator merchant. */
export default function SignOrderDetailExcavator({
  navigation,
  route,
}: ScreenProps<'/order/sign-order-detail'>) {
  const { id, readOnly } = route.params ?? {}
  return <OrderDetail key={id} id={id} readOnly={readOnly} navigation={navigation} />
}
