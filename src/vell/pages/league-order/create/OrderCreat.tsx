import { useEffect, useEffectEvent, useRef } from 'react'
import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { DetailCardDevice } from '@/components/business/order/DetailCardDevice'
import { DetailHeader } from '@/components/business/order/DetailHeader'
import { leaveMoved } from '@/components/business/screen/leaveMoved'
import { useAskIfChanged } from '@/components/business/screen/useAskIfChanged'
import { useSentOnce } from '@/components/business/screen/useSentOnce'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { openAlert } from '@/kit/overlays/dialogs'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { Authorizer, HeldId, OrderCreateReply, OrderSaveReply } from '@/services/apis/types'
import { leadOn } from '@/services/context'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { Loading } from '@/services/overlays'
import { quietly } from '@/services/quietly'
import type { ScreenProps } from '@/services/routes'
import { RefitCard } from '../detail/RefitCard'
import { OrderTerms } from '../terms/OrderTerms'
import { CreateForm } from './CreateForm'
import type { CreateFormHandle } from './CreateForm'

type Source = { businessId: HeldId; orderId?: HeldId; hasPeople: boolean }

/** The order to be; when nobody is named for it yet, the customer's own signer. */
async function loadOrder({ businessId, hasPeople }: Source) {
  const order = await Apis.leagueOrder.getCreateOrderPreInfo({ id: businessId })
  if (hasPeople) return { order }
  const history = await Apis.leagueOrder.authorizerList({ id: order?.customerId })
  return {
    order,
    signers: listOf(history).filter(({ signatoryFlag, checkFlag }) => signatoryFlag && checkFlag),
  }
}

/** Nobody misses the prices when they cannot be had. */
async function loadRefits({ businessId, orderId }: Source) {
  if (orderId) return refitSummary(await quietly(Apis.business.queryOrderDetailConfig({ orderId })))
  const config = await quietly(Apis.business.queryBusinessModifyConfig({ id: businessId }))
  return refitSummary(config?.refitStopperVOList)
}

/** The order that has come of an opportunity although nobody was told. */
async function findOrder(businessId: HeldId): Promise<OrderCreateReply | undefined> {
  const orderId = (await Apis.business.get({ id: businessId }))?.orderId
  if (!orderId) return undefined
  const {
    code: orderCode,
    contractId,
    contractCode,
    basic,
  } = (await Apis.leagueOrder.detail({ orderId })) ?? {}
  const names = { lessorName: basic?.partyAName, lesseeName: basic?.partyBName }
  return { orderId, orderCode, contractId, contractCode, ...names }
}

/** Whoever saves has to read first what the server says to it. */
async function heed<Reply extends OrderSaveReply>(reply: Reply | null | undefined) {
  if (reply?.toastFlag !== true) return reply
  Loading.hide()
  await openAlert({ title: reply.toastContent, confirmText: '我明白了' })
  throw new Error()
}

/** Who they are: their names and phones are corrected from this very screen. */
const idsOf = (people?: Authorizer[] | null) => listOf(people).map(({ id }) => String(id))

/** Makes a lease order of an opportunity, or changes who stands in one. */
export default function OrderCreat({ navigation, route }: ScreenProps<'/league-order/create'>) {
  const { businessId, orderId, detailAuthorizers, partyAContactsFromOrder, partyAPhoneFromOrder } =
    route.params ?? {}
  const named = listOf(detailAuthorizers)
  const source = { businessId, orderId, hasPeople: named.length > 0 }
  const { data, phase, refresh } = useRequest(loadOrder, { query: source })
  const { data: refits } = useRequest(loadRefits, { query: source })
  const form = useRef<CreateFormHandle>(null)
  const order = data?.order
  const { lessor, lessee } = order?.subject ?? {}

  const fillContact = useEffectEvent(() =>
    form.current?.setFormData({
      contactPersonName: partyAContactsFromOrder || lessor?.contactPersonName || '',
      contactPersonPhone: partyAPhoneFromOrder || lessor?.contactPersonPhone || '',
    }),
  )
  useEffect(() => fillContact(), [data])

  const plant = (step: string, method: string, params?: object) =>
    Farm.plant({ key: `vell_app_order_${step}`, method, params })

  const askIfChanged = useAskIfChanged(['people', 'name', 'phone'])
  async function edit() {
    const { authorizerList, contactPersonName, contactPersonPhone } = await form.current!.getFormData()
    const opened = { people: idsOf(named), name: partyAContactsFromOrder, phone: partyAPhoneFromOrder }
    await askIfChanged(opened, async () => {
      const { basic } = (await Apis.leagueOrder.detail({ orderId })) ?? {}
      return { people: idsOf(basic?.authorizers), name: basic?.partyAContacts, phone: basic?.partyAPhone }
    })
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

  const createOnce = useSentOnce(
    Apis.leagueOrder.createOrder,
    async () => (await findOrder(businessId)) !== undefined,
  )
  async function create() {
    const { authorizerList, contactPersonName, contactPersonPhone } = await form.current!.getFormData()
    plant('create', 'fetch')
    const made = await createOnce({
      id: businessId,
      authorizerList,
      lessorContactPersonName: contactPersonName,
      lessorContactPersonPhone: contactPersonPhone,
    })
    const reply = await heed(made ?? (await findOrder(businessId)))
    plant('create_success', 'success', { orderId: reply?.orderId })
    return reply
  }

  const { submit } = useSubmit(async () => (orderId ? void (await edit()) : create()), {
    async validate() {
      const { authorizerList } = await form.current!.getFormData()
      if (!authorizerList.length) return '授权人列表不能为空'
    },
    onFail: orderId
      ? leaveMoved({
          load: () => Apis.leagueOrder.detail({ orderId }),
          fits: ({ buttons }) => listOf(buttons).includes('BUTTON_ORDER_EDIT'),
          leave: navigation.goBack,
        })
      : leaveMoved({
          load: () => Apis.business.get({ id: businessId }),
          fits: ({ status }) => status === 'APPROVED',
          leave: navigation.goBack,
        }),
    success: orderId ? '修改成功' : '创建成功',
    events: ['refresh:list', 'refresh:detail', 'refresh:order-list'],
    onDone: (reply) =>
      orderId
        ? leadOn(navigation, 1, '/order/sign-order-detail', { id: orderId })
        : navigation.replace('/league-order/create/success', { data: reply ?? {} }),
  })

  return (
    <Page>
      <Header title={orderId ? '修改订单' : '创建订单'} />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {order ? (
          <>
            <DetailHeader detailData={order} forBusiness />
            <DetailCardDevice detailData={order} />
          </>
        ) : (
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        )}
        <RefitCard summary={refits} businessId={businessId} orderId={orderId} />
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
