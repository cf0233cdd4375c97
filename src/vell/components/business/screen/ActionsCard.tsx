import { Fragment } from 'react'
import { Card } from '@/kit/Card'
import type { CardProps } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconChevronRight } from '@/kit/icons/IconChevronRight'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'

export type ActionRow = { label: string; onPress: () => unknown }

/** A menu: one row for each action. */
export function ActionsCard({ actions, style, ...props }: CardProps & { actions: readonly ActionRow[] }) {
  return (
    <Card {...props} style={css('pa-0 hidden', style)}>
      {actions.map(({ label, onPress }, index) => (
        <Fragment key={label}>
          {index ? <Separator style="ml-16" /> : null}
          <Touchable
            throttleTime={300}
            onPress={onPress}
            style="row items-center justify-between pa-16 gap-12"
          >
            <Text style="text-16 flex-1">{label}</Text>
            <IconChevronRight width={24} height={24} style="text-3" />
          </Touchable>
        </Fragment>
      ))}
    </Card>
  )
}
