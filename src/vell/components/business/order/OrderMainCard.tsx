import dayjs from 'dayjs'
import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import type { LeaseOrder } from '@/services/apis/types'
import { OrderDates } from './OrderDates'
import { OrderParty } from './OrderParty'
import { cardOf, stageOf } from './orderStage'
import { OrderTags } from './OrderTags'
import { PhoneSaleRibbon } from './PhoneSaleRibbon'
import { ProjectTitle } from './ProjectTitle'

type Props = {
  order: LeaseOrder
  /** A warning about the enterprise, under the project's name. */
  children?: ReactNode
}

const lesseeOf = ({ basic, subject }: LeaseOrder) => basic?.partyBName || subject?.lessee?.name || '-'
const lessorOf = ({ basic, subject }: LeaseOrder) => basic?.partyAName || subject?.lessor?.name || '-'

const Settled = ({ order, children }: Props) => (
  <Card style="gap-8">
    <PhoneSaleRibbon order={order} />
    <ProjectTitle name={order.construction?.projectName} />
    {children}
    <OrderParty side="承租" name={lesseeOf(order)} />
    <OrderParty side="出租" name={lessorOf(order)} />
    <OrderTags order={order} />
    <OrderDates order={order} />
  </Card>
)

/** Who has to sign next stands above, who follows or has signed below. */
function Staged({ order, children }: Props) {
  const { personalSigningStatusDesc, enterpriseSigningStatusDesc, personalSignerName, changeSignExpDate } =
    order.stageSigning ?? {}
  const isForEnterprise = stageOf(order) === 1
  const [next, other] = isForEnterprise
    ? [enterpriseSigningStatusDesc, personalSigningStatusDesc]
    : [personalSigningStatusDesc, enterpriseSigningStatusDesc]
  return (
    <Card style="gap-8">
      <ProjectTitle name={order.construction?.projectName} />
      {isForEnterprise && changeSignExpDate && dayjs().isBefore(changeSignExpDate) ? (
        <Tile style="bg-danger-6">
          <Text style="text-14 text-danger">
            <Text style="text-600">重要提示：</Text>
            企业未按时签回，设备将退租
          </Text>
        </Tile>
      ) : null}
      {children}
      <Text numberOfLines={2} style="text-16 text-500 text-primary">
        {next}
      </Text>
      <OrderParty side="承租" name={isForEnterprise ? lesseeOf(order) : personalSignerName} />
      <OrderParty side="出租" name={lessorOf(order)} />
      <Text numberOfLines={2} style="text-12 text-2">
        {other}
      </Text>
      <OrderDates order={order} />
    </Card>
  )
}

/** For which site the order is, and between whom. */
export function OrderMainCard(props: Props) {
  const card = cardOf(props.order)
  if (!card) return null
  return card === 'staged' ? <Staged {...props} /> : <Settled {...props} />
}
