import { Fragment } from 'react'
import { SPUName } from '@/components/business/machine/SPUName'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconProjectMachine } from '@/kit/icons/IconProjectMachine'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ClueRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

/** The machines that the customer wants. */
export function DemandCard({ clue: { devices, entryDate } }: { clue: ClueRecord }) {
  const lines = listOf(devices)
  const total = lines.reduce((sum, { num }) => sum + numberOf(num), 0)
  return (
    <Card style="gap-12">
      <View style="row items-center">
        <Title style="flex-1">设备需求</Title>
        <Text style="text-14 text-2" highlightedTexts={[String(total)]}>{`共 ${total} 台`}</Text>
      </View>
      <Text style="text-14 text-2">{`预计进场时间：${entryDate ?? '-'}`}</Text>
      {lines.map(({ spuId, spuName, num, spuMapping }, index) => (
        <Fragment key={spuId ?? index}>
          {index ? <Separator /> : null}
          <View style="row items-center gap-12">
            <View style="width-48 height-48 rounded-8 bg-fill-1 items-center justify-center">
              <IconProjectMachine width={28} height={28} style={css('text-primary')} />
            </View>
            <SPUName
              isCRM
              name={spuName}
              number={num}
              partial={Number(spuMapping?.selectSpuType) === 2}
              childrenNodes={spuMapping?.mappings}
              style="flex-1"
            />
          </View>
        </Fragment>
      ))}
    </Card>
  )
}
