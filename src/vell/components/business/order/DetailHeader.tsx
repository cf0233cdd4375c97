import { Fragment } from 'react'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { Popup } from '@/kit/overlays/Popup'
import { Row } from '@/kit/Row'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { useLargeTexts } from '@/kit/TextSize'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { LeaseOrder } from '@/services/apis/types'
import { navigate, push } from '@/services/context'
import { EnterpriseWarningLine } from './EnterpriseWarningLine'
import { OrderMainCard } from './OrderMainCard'
import { stageTextOf } from './orderStage'
import { OrderGround, OrderStatus } from './OrderStatus'

type Props = {
  detailData?: LeaseOrder | null
  /** The order is being created or edited: its state is not shown. */
  forBusiness?: boolean
}

function noticeOf({ status, cancelReason, contractStatus }: LeaseOrder) {
  if (status === 'CANCEL') return ['取消原因', cancelReason].filter(Boolean).join('：')
  return contractStatus === 'WAIT_SIGN' ? '承租方未签署框架合同，需与订单合同一起签署' : ''
}

function PaymentLink({ id }: Pick<LeaseOrder, 'id'>) {
  const open = () =>
    push('/single-webview', {
      uri: `/v2/pages/bill/order?orderId=${id}&businessLineType=hight`,
      title: '订单支付详情',
    })
  return (
    <Touchable style="row items-center gap-4 ph-16 min-height-40" onPress={open}>
      <Text style="text-14 text-white">
        订单费用信息，<Text style="text-white text-500">点击查看</Text>
      </Text>
      <Chevron style="text-white" />
    </Touchable>
  )
}

/** How many machines are on the site, have come and have left. */
function Movements({ order: { id, orderDeviceStatistics } }: { order: LeaseOrder }) {
  const { rentingDeviceNum, enterDeviceNum, exitDeviceNum } = orderDeviceStatistics ?? {}
  const counts = [
    ['在租', rentingDeviceNum],
    ['进', enterDeviceNum],
    ['退', exitDeviceNum],
  ] as const
  const open = () => navigate('/webview', { uri: `/league/enter-list?orderId=${id}` })
  return (
    <Card type="rows">
      <Row label="进退场信息" onPress={id ? open : undefined}>
        <View style="row gap-8">
          {counts.map(([word, count]) => (
            <Text key={word} style="text-14 text-2">
              {word} <Text style="text-primary text-500">{count ?? 0}</Text> 台
            </Text>
          ))}
        </View>
      </Row>
    </Card>
  )
}

function Notes({ order: { settlementInvoiceTerms, note } }: { order: LeaseOrder }) {
  const notes = [
    {
      label: '特殊补充',
      text: settlementInvoiceTerms?.specialAgreementContent,
      tip: '该项为计费相关的特殊约定，填写内容已添加进合同文件',
    },
    { label: '备注', text: note, tip: '该备注仅对门店内部人员展示，对客户不展示' },
  ].filter(({ text }) => text)
  if (!notes.length) return null
  return (
    <Card style="gap-12">
      {notes.map(({ label, text, tip }, index) => (
        <Fragment key={label}>
          {index ? <Separator /> : null}
          <View style="gap-8">
            <View style="row items-center gap-4">
              <Title>{label}</Title>
              <Popup target={<IconHelpCircle width={16} height={16} style={css('text-3')} />}>{tip}</Popup>
            </View>
            <Text style="text-14 text-2">{text}</Text>
          </View>
        </Fragment>
      ))}
    </Card>
  )
}

/** Where an order stands: its state, its site and parties, its end and what was noted. */
export function DetailHeader({ detailData, forBusiness = false }: Props) {
  const order = detailData ?? {}
  const notice = noticeOf(order)
  const noticeLines = useLargeTexts() ? 2 : 1
  const stage = stageTextOf(order)
  return (
    <>
      {forBusiness ? (
        <>
          <OrderGround />
          <View style="height-12" />
        </>
      ) : (
        <OrderStatus status={order.status} statusDesc={order.statusDesc} aside={stage} />
      )}
      {notice ? (
        <Text numberOfLines={noticeLines} style="text-14 text-white ph-16 pt-4">
          {notice}
        </Text>
      ) : null}
      {order.payInfoVo ? <PaymentLink id={order.id} /> : null}
      <OrderMainCard order={order}>
        <EnterpriseWarningLine projectId={order.projectId} customerId={order.customerId} />
      </OrderMainCard>
      <Movements order={order} />
      <Notes order={order} />
    </>
  )
}
