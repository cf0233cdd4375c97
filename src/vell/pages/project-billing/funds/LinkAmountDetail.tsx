import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { FundSplitRecord, ReceivableIds } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { priceUtil } from '@/services/money'
import type { ScreenProps } from '@/services/routes'
import { idsOf, wholeQuery } from '../parts/addresses'
import { FundCard } from './FundCard'

const Link = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button
    type="flat"
    hitSlop={8}
    style="self-start ph-0 max-width-100%"
    textStyle="text-12"
    onPress={onPress}
  >
    {label}
  </Button>
)

const isOf = ({ associatedType }: FundSplitRecord, type: number) => Number(associatedType) === type

/** What became of a fund. */
export default function LinkAmountDetail({
  navigation,
  route,
}: ScreenProps<'/project-billing/link-amount-detail'>) {
  const { isOrderSplitMode, lesseeName, projectName, projectList, unlinkedData } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.projectBilling.amountSplitList, {
    query: { payFlowSeqId: unlinkedData?.payFlowSeqId },
    isLoading: true,
  })
  const openProject = (ids: ReceivableIds) =>
    navigation.navigate('/project-billing/project-detail', { ...idsOf(ids), readOnly: true })
  const openFlow = ({ accountFlowId, lesseeId }: FundSplitRecord) =>
    navigation.push('/webview', {
      title: '资金转入详情',
      uri: `/league/finance/account/${accountFlowId ?? ''}?${wholeQuery({ type: 'TRANSFER_IN', sourceId: lesseeId })}`,
    })

  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <FundCard fund={unlinkedData} />
        <Card style="gap-8">
          <Text style="text-14 text-3">资金关联</Text>
          {isOrderSplitMode ? (
            <>
              <Text style="text-16 text-500">{lesseeName}</Text>
              <Link
                label={`工程：${projectName ?? ''}`}
                onPress={() => openProject(listOf(projectList)[0] ?? {})}
              />
              <Separator />
            </>
          ) : null}
          {data === undefined ? <EmptyStatus phase={phase} retry={() => void refresh()} /> : null}
          {listOf(data).map((part, index) => (
            <View key={part.accountFlowId ?? index} style="gap-8">
              {index && !isOrderSplitMode ? <Separator /> : null}
              <Touchable
                throttleTime={300}
                style="row items-center gap-8 min-height-44"
                onPress={() => openFlow(part)}
              >
                <View style="flex-1 gap-2">
                  <View style="row items-center gap-8">
                    {isOf(part, 1) ? <Badge size="sm" color="purple">{`订单${index + 1}`}</Badge> : null}
                    <Text numberOfLines={1} style="flex-1 text-14 text-500">
                      {(isOrderSplitMode ? part.projectName : part.lesseeName) || '-'}
                    </Text>
                  </View>
                  {isOf(part, 3) ? (
                    <Link
                      label={`工程：${part.projectName || '-'}`}
                      onPress={() =>
                        openProject({
                          projectId: part.projectId,
                          customerId: part.lesseeId,
                          merchantSignSubjectId: part.lessorSubjectId,
                          bizCode: part.bizCode,
                        })
                      }
                    />
                  ) : null}
                  {isOf(part, 1) ? (
                    <Link
                      label={`订单编号：${part.orderCode || '-'}`}
                      onPress={() =>
                        navigation.navigate('/order/sign-order-detail', { id: part.orderId, readOnly: true })
                      }
                    />
                  ) : null}
                </View>
                <Text style="text-16 text-600 text-din">{priceUtil.toTwoFloat(part.splitAmount)}元</Text>
                <Chevron />
              </Touchable>
            </View>
          ))}
        </Card>
      </ScrollArea>
    </Page>
  )
}
