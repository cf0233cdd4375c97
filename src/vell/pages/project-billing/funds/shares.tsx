import { Badge } from '@/kit/Badge'
import { Chevron } from '@/kit/Chevron'
import { Input } from '@/kit/Input'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Amount, ReceivableRecord } from '@/services/apis/types'
import { NamedSum } from '../parts/NamedSum'
import { NameLines } from '../parts/NameLines'
import type { SharingOrder } from './linkFund'

export const ProjectHead = ({ project }: { project: ReceivableRecord }) => (
  <View style="gap-4">
    <Text style="text-16 text-500">{project.projectName || '-'}</Text>
    <NameLines
      names={[
        ['承租方', project.lessee],
        ['出租方', project.lessor],
      ]}
    />
    <NamedSum label="待收款" value={project.amount2Pay} />
  </View>
)

type FieldProps = {
  /** The project or order that gets it. */
  of?: string | null
  value?: Amount | null
  disabled?: boolean
  onChange: (text: string) => void
}

/** The field for how much of the fund one project or order gets. */
export const ShareField = ({ of, value, disabled, onChange }: FieldProps) => (
  <>
    <Separator />
    <View style="row items-center gap-8">
      <Text style="text-14">关联金额</Text>
      <View style="flex-1">
        <Input
          aria-label={`关联金额：${of ?? ''}`}
          placeholder="请填写"
          keyboardType="decimal-pad"
          value={value ?? ''}
          disabled={disabled}
          inputStyle="text-right"
          onChange={(change) => onChange(change.value)}
        />
      </View>
      <Text style="text-14">元</Text>
    </View>
  </>
)

type OrderProps = { order: SharingOrder; index: number; onChange: (text: string) => void; onOpen: () => void }

export const OrderShare = ({ order, index, onChange, onOpen }: OrderProps) => (
  <View style="border-1 border-line-2 rounded-8 pa-12 gap-12">
    <View style="row items-center gap-8">
      <Badge size="sm" color="purple">{`订单${index}`}</Badge>
      <Text style="flex-1 text-14 text-500">{order.orderCode || '-'}</Text>
    </View>
    <View style="row items-center justify-between gap-8">
      <NamedSum label="待收款" value={order.unPaidAmount} />
      <Touchable throttleTime={300} hitSlop={12} style="row items-center gap-6" onPress={onOpen}>
        <Text style="text-14 text-primary">查看订单</Text>
        <Chevron />
      </Touchable>
    </View>
    <ShareField of={order.orderCode} value={order.associateAmount} onChange={onChange} />
  </View>
)
