import { useEffect, useEffectEvent, useRef } from 'react'
import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { DetailCardDevice } from '@/components/business/order/DetailCardDevice'
import { DetailHeader } from '@/components/business/order/DetailHeader'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useBriefly } from '@/kit/hooks/useLasting'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { openAlert } from '@/kit/overlays/dialogs'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId, OrderSaveReply } from '@/services/apis/types'
import { leadOn } from '@/services/context'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { RefitCard } from '../detail/RefitCard'
import { OrderTerms } from '../terms/OrderTerms'
import { CreateForm } from './CreateForm'
import type { CreateFormHandle } from './CreateForm'

type Source = { businessId: HeldId; orderId?: HeldId; hasPeople: boolean }

/** The order that is to be made, with the customer's own signers unless people are named for it already. */
async function loadOrder({ businessId, hasPeople }: Source) {
  const order = await Apis.leagueOrder.getCreateOrderPreInfo({ id: businessId })
  if (hasPeople) return { order }
  const history = await Apis.leagueOrder.authorizerList({ id: order?.customerId })
  return {
    order,
    signers: listOf(history).filter(({ signatoryFlag, checkFlag }) => signatoryFlag && checkFlag),
  }
}

async function loadRefits({ businessId, orderId }: Source) {
  if (orderId) return refitSummary(await Apis.business.queryOrderDetailConfig({ orderId }))
  const config = await Apis.business.queryBusinessModifyConfig({ id: businessId })
  return refitSummary(config?.refitStopperVOList)
}

/** Makes a lease order of an opportunity, or changes who stands in one. */
export default function OrderCreat({ navigation, route }: ScreenProps<'/league-order/create'>) {
  const { businessId, orderId, detailAuthorizers, partyAContactsFromOrder, partyAPhoneFromOrder } =
    route.params ?? {}
  const named = listOf(detailAuthorizers)
  const source = { businessId, orderId, hasPeople: named.length > 0 }
  const { data, phase, isSettled, refresh } = useRequest(loadOrder, { query: source })
  const refits = useRequest(loadRefits, { query: source, isQuiet: true })
  const isHeld = useBriefly(isSettled && !refits.isSettled)
  const isReady = isSettled && !isHeld
  const form = useRef<CreateFormHandle>(null)
  const isStillFocused = useIsStillFocused()
  const order = data?.order
  const { lessor, lessee } = order?.subject ?? {}

  const fillContact = useEffectEvent(() =>
    form.current?.setFormData({
      contactPersonName: partyAContactsFromOrder || lessor?.contactPersonName || '',
      contactPersonPhone: partyAPhoneFromOrder || lessor?.contactPersonPhone || '',
    }),
  )
  useEffect(() => fillContact(), [data, isReady])

  const plant = (step: string, method: string, params?: object) =>
    Farm.plant({ key: `vell_app_order_${step}`, method, params })

  /** Shows what the server says about a save, and ends the save there. */
  async function heed<Reply extends OrderSaveReply>(reply: Reply | null | undefined) {
    if (reply?.toastFlag !== true) return reply
    if (isStillFocused()) {
      await openAlert({ title: reply.toastContent, confirmText: '我明白了' })
    }
    throw new Error()
  }

  async function edit() {
    const { authorizerList, contactPersonName, contactPersonPhone } = await form.current!.getFormData()
    plant('edit', 'fetch', { orderId })
    await heed(
      await Apis.leagueOrder.editOrder({
        id: orderId,
        authorizers: authorizerList,
        partyAContacts: contactPersonName,
        partyAPhone: contactPersonPhone,
      }),
    )
    plant('edit_success', 'success', { orderId })
  }

  async function create() {
    const { authorizerList, contactPersonName, contactPersonPhone } = await form.current!.getFormData()
    plant('create', 'fetch')
    const reply = await heed(
      await Apis.leagueOrder.createOrder({
        id: businessId,
        authorizerList,
        lessorContactPersonName: contactPersonName,
        lessorContactPersonPhone: contactPersonPhone,
      }),
    )
    plant('create_success', 'success', { orderId: reply?.orderId })
    return reply
  }

  const { submit } = useSubmit(async () => (orderId ? void (await edit()) : create()), {
    async validate() {
      const { authorizerList } = await form.current!.getFormData()
      if (!authorizerList.length) return '授权人列表不能为空'
    },
    success: orderId ? '修改成功' : '创建成功',
    events: ['refresh:list', 'refresh:detail', 'refresh:order-list'],
    onDone: (reply) =>
      orderId
        ? leadOn(navigation, 1, '/order/sign-order-detail', { id: orderId })
        : navigation.replace('/league-order/create/success', { data: reply ?? {} }),
  })

  const title = orderId ? '修改订单' : '创建订单'
  // Shown earlier, the contact's fields would move while somebody types.
  if (!isReady) return waitingPage({ title, phase: 'loading', retry: refresh })

  return (
    <Page>
      <Header title={title} />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {order ? (
          <>
            <DetailHeader detailData={order} forBusiness />
            <DetailCardDevice detailData={order} />
          </>
        ) : (
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        )}
        <RefitCard summary={refits.data} businessId={businessId} orderId={orderId} />
        <CreateForm
          ref={form}
          detailData={order}
          orderDetailAuthorizers={named.length ? named : data?.signers}
        />
        {order ? <OrderTerms detailData={order} forBusiness /> : null}
      </ScrollArea>
      {lessee?.dishonestFlag === true && lessee.dishonestToast ? (
        <Banner type="warning" noIcon>
          {lessee.dishonestToast}
        </Banner>
      ) : null}
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          确认
        </Button>
      </Footer>
    </Page>
  )
}
