import type { ReactNode } from 'react'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount } from '@/services/apis/types'

type Props = {
  name?: string | null
  count?: Amount | null
  isDone?: boolean
  /** Which models will do. */
  models?: ReactNode
  /** What is fitted to the machines. */
  refits: string[]
  children: ReactNode
}

/** One type of machine that goes out, over its machines. */
export const OutboundLineCard = ({ name, count, isDone, models, refits, children }: Props) => (
  <Card style="gap-8">
    <View style="row items-center gap-8">
      <Text style={css('text-16 text-500', { flexShrink: 1 })}>{name || '-'}</Text>
      <Text style="text-16 text-warning">{`x${count ?? 0}`}</Text>
      <View style="flex-1" />
      {isDone ? <IconCheckCircleFilled width={20} height={20} style={css('text-success')} /> : null}
      {models}
    </View>
    <DeviceTags size="sm" data={refits} />
    {children}
  </Card>
)
