import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { underLoading } from '@/services/underLoading'
import { keyOf } from '../list/chosen'
import { FundCard } from './FundCard'
import { ModalContentLinkAmount } from './ModalContentLinkAmount'
import { OrderShare, ProjectHead, ShareField } from './shares'
import { checkOrders, checkProjects } from './splitRules'

const modes = [
  { value: 'PROJECT', label: '拆分到工程' },
  { value: 'ORDER', label: '拆分到订单' },
] as const

/** Amounts as they were typed, by project or order. */
type Typed = Record<string, string | undefined>

/** Divides a fund among projects, or among the orders of one. */
export default function LinkAmount({ navigation, route }: ScreenProps<'/project-billing/link-amount'>) {
  const { checkedList, unlinkedData } = route.params ?? {}
  const chosen = listOf(checkedList)
  const single = chosen.length === 1 ? chosen[0] : undefined
  const whole = unlinkedData?.payAmount
  const sheet = useRef<ModalHandle>(null)
  const [mode, setMode] = useState<(typeof modes)[number]['value']>('PROJECT')
  const [typed, setTyped] = useState<Typed>({})
  const isByOrder = Boolean(single) && mode === 'ORDER'

  const fees = useRequest(Apis.projectBilling.orderFeesList, {
    manual: !single,
    query: {
      lesseeId: single?.customerId,
      lessorId: single?.merchantId,
      lessorSubjectId: single?.merchantSignSubjectId,
      projectId: single?.projectId,
    },
  })
  const projects = chosen.map((project) => ({
    ...project,
    associateAmount: single ? whole : typed[keyOf(project)],
  }))
  const orders = listOf(fees.data).map((order) => ({
    ...order,
    associateAmount: typed[String(order.orderId)],
  }))

  const choose = async (value: typeof mode) => {
    if (value === 'PROJECT') return setMode(value)
    // Nothing can be confirmed meanwhile: the fund would go where the user does not want it any more.
    const found = fees.phase === 'failed' ? await underLoading(fees.refresh) : (fees.data ?? null)
    // The orders could not be loaded, and the user has seen why.
    if (found === undefined) return
    if (!listOf(found).length) return Toast.show('暂无符合条件的订单')
    setMode(value)
  }
  const confirm = () => {
    if (!projects.length) return Toast.show('请选择工程关联本笔资金')
    const complaint = isByOrder
      ? checkOrders(
          orders.map(({ associateAmount }) => associateAmount),
          whole,
        )
      : checkProjects(
          projects.map(({ associateAmount }) => associateAmount),
          whole,
        )
    if (complaint) return Toast.show(complaint)
    sheet.current?.show()
  }
  const type = (key: string) => (text: string) => setTyped((old) => ({ ...old, [key]: text }))

  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <FundCard fund={unlinkedData} />
        <Text style="text-12 text-2 text-center mt-12">
          {single ? '本笔资金可选择拆分方式' : `本笔资金可拆分到以下${chosen.length}个工程中`}
        </Text>
        {single ? (
          <Card style="gap-12">
            <Title>资金拆分方式</Title>
            <View role="radiogroup" aria-label="资金拆分方式" style="row gap-12">
              {modes.map(({ value, label }) => (
                <Button
                  key={value}
                  role="radio"
                  aria-checked={mode === value}
                  style="flex-1"
                  type={mode === value ? 'fourth' : 'tertiary'}
                  itemStyle={mode === value && 'border-primary'}
                  loading={value === 'ORDER' && fees.phase === 'loading'}
                  onPress={() => void choose(value)}
                >
                  {label}
                </Button>
              ))}
            </View>
          </Card>
        ) : null}
        {isByOrder && single ? (
          <Card style="gap-12">
            <Text style="text-12 text-2">本笔资金将关联到此工程下需预付的订单</Text>
            <ProjectHead project={single} />
            {orders.map((order, index) => (
              <OrderShare
                key={order.orderId ?? index}
                order={order}
                index={index + 1}
                onChange={type(String(order.orderId))}
                onOpen={() =>
                  navigation.navigate('/order/sign-order-detail', { id: order.orderId, readOnly: true })
                }
              />
            ))}
          </Card>
        ) : (
          projects.map((project) => (
            <Card key={keyOf(project)} style="gap-12">
              {single ? <Text style="text-12 text-2">本笔资金将全额关联到此工程</Text> : null}
              <ProjectHead project={project} />
              <ShareField
                of={project.projectName}
                value={project.associateAmount}
                disabled={Boolean(single)}
                onChange={type(keyOf(project))}
              />
            </Card>
          ))
        )}
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={confirm}>
          确认关联
        </Button>
      </Footer>
      <ModalBottom ref={sheet} title="资金关联" childrenStyle="max-height-600">
        <ModalContentLinkAmount
          unlinkedData={unlinkedData}
          projectList={projects}
          orderList={orders}
          isOrderSplitMode={isByOrder}
          navigation={navigation}
          modalRef={sheet}
        />
      </ModalBottom>
    </Page>
  )
}
