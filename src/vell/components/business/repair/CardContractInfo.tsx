import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { LabelValues } from '@/kit/LabelValues'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { navigate } from '@/services/context'

type Props = { detailData?: ExcavatorRepairOrder | null }

/** The contract that the machine works for. */
export function CardContractInfo({ detailData }: Props) {
  const { contractId, companyName, customerName } = detailData?.contractInfo ?? {}
  const open = () => navigate('/league-order/detail/contract-page', { contractId })
  return (
    <Card style="gap-12">
      <View style="row items-center justify-between">
        <Title>合同信息</Title>
        {contractId ? (
          <Button type="flat" hitSlop={12} onPress={open}>
            查看合同
          </Button>
        ) : null}
      </View>
      {contractId ? (
        <LabelValues
          labelWidth={64}
          data={[
            { label: '企业名称', value: companyName },
            { label: '客户姓名', value: customerName },
          ]}
        />
      ) : (
        <Text style="text-2">库内设备维修，无需关联合同</Text>
      )}
    </Card>
  )
}
