import { Fragment } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconDevice } from '@/kit/icons/IconDevice'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { BusinessRecord, ExcavatorLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { demandTags } from '../machine/demandTags'
import { DeviceTags } from '../machine/DeviceTags'
import { skuOf } from '../machine/skuOf'
import { SPUName } from '../machine/SPUName'
import type { BusinessKind } from './businessKinds'
import { MachineName } from './MachineName'

const lines = {
  standard: (line: ExcavatorLine) => (
    <View style="row items-center gap-12">
      <View style="width-48 height-48 rounded-8 bg-brand-5 items-center justify-center">
        <IconDevice width={28} height={28} style={css('text-primary')} />
      </View>
      <MachineName line={line} style="flex-1" />
    </View>
  ),
  excavator(line: ExcavatorLine) {
    const sku = skuOf(line.spuMapping)
    return (
      <View style="gap-8">
        <SPUName
          name={sku?.skuName}
          number={line.num}
          serialNumber={sku?.preDeviceInstanceSN}
          entryDate={line.entryDate}
        />
        <DeviceTags data={demandTags(line)} />
      </View>
    )
  },
}

type Props = { data: Pick<BusinessRecord, 'devices' | 'entryDate'>; kind?: BusinessKind }

/** The machines that a customer wants. */
export function DemandCard({ data: { devices, entryDate }, kind = 'standard' }: Props) {
  const wanted = listOf(devices)
  const total = wanted.reduce((sum, { num }) => sum + numberOf(num), 0)
  return (
    <Card style="gap-12">
      <View style="row items-center justify-between">
        <Title>设备需求</Title>
        <Text style="text-14 text-2">
          共 <Text style="text-primary text-500">{total}</Text> 台
        </Text>
      </View>
      {kind === 'standard' ? <Text style="text-14 text-2">{`预计进场时间：${entryDate || '-'}`}</Text> : null}
      {wanted.map((line, index) => (
        <Fragment key={index}>
          <Separator />
          {lines[kind](line)}
        </Fragment>
      ))}
    </Card>
  )
}
