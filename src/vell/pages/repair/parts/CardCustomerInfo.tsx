import { Card } from '@/kit/Card'
import { LabelValues } from '@/kit/LabelValues'
import type { LabelValueRow } from '@/kit/LabelValues'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { RepairWorkOrder } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { listOf } from '@/services/listOf'

const person = (label: string, name?: string | null, phone?: string | null): LabelValueRow => ({
  label,
  value: phone ? (
    <Text>
      {`${name ?? ''} `}
      <Text style="text-primary">{phone}</Text>
    </Text>
  ) : (
    name
  ),
  'aria-label': phone ? `拨打${label}：${name ?? ''} ${phone}` : undefined,
  onPress: phone ? () => devices.tel(phone) : undefined,
})

/** Whose lease it is, and whom to call about it. */
export function CardCustomerInfo({ detailData }: { detailData: RepairWorkOrder }) {
  const { orderSignerName, nature, enterpriseName, salesBdName, salesBdPhone, orderCode, ...rest } =
    detailData.customerAndOrderInfo ?? {}
  const [initial] = orderSignerName ?? ''
  return (
    <Card style="gap-12">
      <Title>客户信息</Title>
      <View style="row items-center gap-12">
        <View aria-hidden style="width-48 height-48 rounded-4 bg-brand-5 items-center justify-center">
          <Text style="text-20 text-500 text-primary">{initial}</Text>
        </View>
        <View style="flex-1 gap-4">
          <Text style="text-16 text-500">{orderSignerName || '-'}</Text>
          {nature === 'ENTERPRISE' ? <Text style="text-12 text-2">{enterpriseName || '-'}</Text> : null}
        </View>
      </View>
      <Separator />
      <LabelValues
        data={[
          person('销售BD', salesBdName, salesBdPhone),
          { label: '订单合同', value: orderCode },
          ...listOf(rest.customerAuthorizers).map(({ authorizerName, authorizerPhone }, index) =>
            person(`现场授权人${index || ''}`, authorizerName, authorizerPhone),
          ),
        ]}
      />
    </Card>
  )
}
