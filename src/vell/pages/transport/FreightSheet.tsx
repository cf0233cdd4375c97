import type { Ref } from 'react'
import { LabelValueList } from '@/kit/LabelValueList'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount, FreightEstimate, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Props = { ref?: Ref<ModalHandle>; estimate?: FreightEstimate | null }

const counted = (rows: Sparse<{ name: string; num: Amount }>[]) =>
  rows.map(({ name, num }) => ({ label: name ?? '-', value: `x${num ?? 0}` }))

/** How an estimate came about. */
export const FreightSheet = ({ ref, estimate }: Props) => (
  <ModalBottom ref={ref} title="运费明细">
    <ScrollArea style="flex-auto" contentContainerStyle="pa-16 gap-12">
      <Text style="text-14 text-500">运输设备</Text>
      <LabelValueList alignment="justify" data={counted(listOf(estimate?.devices))} />
      <Separator />
      <Text style="text-14 text-500">承运载具</Text>
      <LabelValueList
        alignment="justify"
        data={counted(listOf(estimate?.strategies).map(({ truck, num }) => ({ name: truck?.name, num })))}
      />
      <Separator />
      <LabelValueList
        alignment="justify"
        data={[{ label: '运输距离', value: `${estimate?.distance ?? 0} km` }]}
      />
      <Separator />
      <View style="row items-center justify-between">
        <Text style="text-14 text-2">运输费用</Text>
        <Text style="text-14">
          <Text style="text-22 text-600 text-din text-warning">{estimate?.freight ?? 0}</Text> 元
        </Text>
      </View>
    </ScrollArea>
  </ModalBottom>
)
