/*
 * Frames the rows of one type of machine with a title, a count and a separator. The info button
 * opens the explanation through a ref; once `isDone` is set, a check mark takes the button's place
 * and the explanation is not rendered at all.
 */
import { useRef } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { InspectionExplain } from './InspectionExplain'
import type { InspectionExplainHandle } from './InspectionExplain'

type Props = {
  title?: string | null
  /**
   * Shown as given; the rows in `children` are not counted.
   */
  total: number
  /** How many machines were inspected. */
  checked?: number | null
  /** All machines are inspected: how to inspect them need no longer be explained. */
  isDone?: boolean
  style?: StylePart
  children: ReactNode
}

/** The machines of one type that are to be inspected. */
export function InspectionCard({ title, total, checked, isDone, style, children }: Props) {
  // Empty while `isDone`, as the sheet is then not mounted; hence the optional call in the button.
  const explanation = useRef<InspectionExplainHandle>(null)
  // The caller alone decides on `isDone`: 3 of 3 without it still shows the button. With a total
  // of 3 and no `checked`, the line reads "共3台，已验机0台".
  return (
    <Card style={css('gap-8', style)}>
      <View style="row items-center gap-8">
        <Text role="heading" style={css('text-18 text-600', { flexShrink: 1 })}>
          {title || '-'}
        </Text>
        {isDone ? (
          <IconCheckCircleFilled width={20} height={20} style={css('text-success')} />
        ) : (
          <Button type="flat" aria-label="验机说明" hitSlop={12} onPress={() => explanation.current?.show()}>
            <IconInfoCircle width={20} height={20} style={css('text-3')} />
          </Button>
        )}
      </View>
      <Text style="text-12 text-2">
        共{total}台，已验机<Text style="text-12 text-warning">{checked ?? 0}</Text>台
      </Text>
      <Separator />
      {children}
      {isDone ? null : <InspectionExplain ref={explanation} />}
    </Card>
  )
}
