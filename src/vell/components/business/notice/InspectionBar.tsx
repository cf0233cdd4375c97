import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { Text } from '@/kit/Text'

/** Whether machines were inspected, and the button for what comes next. */
export const InspectionBar = (props: { isDone: boolean; text: string; children?: ReactNode }) => {
  const { isDone, text, children } = props
  const Icon = isDone ? IconCheckCircleFilled : IconInfoCircleFilled
  return (
    <Card style="row items-center gap-8 min-height-48">
      <Icon width={20} height={20} style={css(isDone ? 'text-success' : 'text-warning')} />
      <Text style="flex-1 text-14">{text}</Text>
      {children}
    </Card>
  )
}
