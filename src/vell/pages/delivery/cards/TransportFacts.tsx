import { CopyButton } from '@/components/business/screen/CopyButton'
import { Card } from '@/kit/Card'
import { LabelValueList } from '@/kit/LabelValueList'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { TransportWorkOrder } from '@/services/apis/types'

const code = (text: string | null | undefined, what: string) => (
  <View style="row items-center justify-end gap-4">
    <Text style="text-14">{text || '-'}</Text>
    <CopyButton text={text} what={what} />
  </View>
)

/** What the papers say of a transport. */
export const TransportFacts = (detail: TransportWorkOrder) => (
  <Card style="gap-12">
    <Title>运输明细</Title>
    <LabelValueList
      alignment="justify"
      data={[
        { label: '客户', value: detail.storeName },
        { label: '承运单号', value: code(detail.expressOrderCode, '承运单号') },
        { label: '运输工单', value: code(detail.transportWorkOrderCode, '运输工单') },
        { label: '运输距离', value: detail.distanceStr },
        { label: '派车时间', value: detail.dispatchTime },
      ]}
    />
  </Card>
)
