import { CopyButton } from '@/components/business/screen/CopyButton'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { LabelValueList } from '@/kit/LabelValueList'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { LeaseOrder } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'
import { PartyCard } from './PartyCard'
import { lesseeRows, lessorRows, personalSignerRows } from './partyRows'

const OrderCode = ({ code }: { code: string }) => (
  <View style="row items-center gap-8">
    <Text>{code}</Text>
    <CopyButton text={code} what="订单编号" />
  </View>
)

/** The status of an order that a person has signed, and that the enterprise has still to take over. */
const TAKEOVER = 1

function ContractCard({ order, forBusiness }: { order: LeaseOrder; forBusiness: boolean }) {
  const { stageSigning, code } = order
  const waitsForTakeover = stageSigning?.stageSigningStatus === TAKEOVER
  return (
    <Card>
      <LabelValueList
        alignment="justify"
        data={[
          { label: '合同编号', value: order.contractCode || order.subject?.contract?.code },
          ...(forBusiness
            ? []
            : [
                { label: '订单编号', value: code ? <OrderCode code={code} /> : '' },
                { label: '创建时间', value: order.createTime },
                {
                  label: '签约日期',
                  value: waitsForTakeover ? stageSigning?.personalSignDate : order.signDate,
                },
                {
                  label: '签约方式',
                  value: waitsForTakeover ? '电子合同签约' : order.signMethodDesc,
                  valueStyle: 'text-warning',
                },
              ]),
        ]}
      />
    </Card>
  )
}

/** Who leases to whom, who signs, and by which contract. */
export default function DetailSujectPage({ route }: ScreenProps<'/league-order/detail/subject-page'>) {
  const { detailData, forBusiness = false } = route.params ?? {}
  const order = detailData ?? {}
  const { basic, subject, stageSigning } = order
  const isStaged = order.stageSigningFlag === true
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {isStaged ? (
          <PartyCard
            side="承租1"
            color="orange"
            name={stageSigning?.personalSignerName}
            rows={personalSignerRows(order)}
          />
        ) : null}
        <PartyCard
          side={isStaged ? '承租2' : '承租'}
          color="orange"
          name={basic?.partyBName || subject?.lessee?.name}
          rows={lesseeRows(order, forBusiness)}
        />
        <PartyCard
          side="出租"
          color="purple"
          name={basic?.partyAName || subject?.lessor?.name}
          rows={lessorRows(order, forBusiness)}
        />
        <ContractCard order={order} forBusiness={forBusiness} />
      </ScrollArea>
    </Page>
  )
}
