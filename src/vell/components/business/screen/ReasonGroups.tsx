/*
 * Shows each group as a card with a collapsible header and its reasons as radio rows with
 * separators between them. The choice is not held here: a press hands the reason and its group to
 * `onChoose`, and the mark moves only once the caller passes a new `chosen` down. The marked row
 * gets `markStyle`, a tick and, right below it, `children`.
 */
import { Fragment } from 'react'
import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { CollapseItem } from '@/kit/CollapseItem'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconCheck } from '@/kit/icons/IconCheck'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Id, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Reason = Sparse<{ id: Id; name: string }>
type Group<Entry> = Sparse<{ id: Id; name: string; children: Entry[] }>

/**
 * `Entry` lets callers pass reasons with more members than id and name, and get them back from
 * `onChoose` with their full type.
 */
type Props<Entry extends Reason> = {
  groups: readonly Group<Entry>[]
  chosen?: Reason
  onChoose: (reason: Entry, group: Group<Entry>) => void
  /** The look of the chosen reason. */
  markStyle?: StylePart
  /** Below the chosen reason. */
  children?: ReactNode
}

/** Reasons under their groups, of which one is chosen. */
export const ReasonGroups = <Entry extends Reason>({
  groups,
  chosen,
  onChoose,
  markStyle = 'text-primary',
  children,
}: Props<Entry>) =>
  groups.map((group, index) => (
    <Card key={group.id ?? index} type="rows">
      <CollapseItem headerStyle="ph-0" title={<Text style="text-16 text-500">{group.name}</Text>}>
        <View role="radiogroup" aria-label={group.name ?? undefined}>
          {listOf(group.children).map((reason, at) => {
            // While nothing is chosen, `chosen?.id` would be undefined and equal the id of a
            // reason that has none. Testing `chosen` first keeps such a row unmarked.
            const isChosen = chosen !== undefined && chosen.id === reason.id
            return (
              <Fragment key={reason.id ?? at}>
                {at ? <Separator /> : null}
                <Touchable
                  role="radio"
                  aria-checked={isChosen}
                  onPress={() => onChoose(reason, group)}
                  style="row items-center min-height-48"
                >
                  <Text style={css('flex-1 text-14', isChosen ? markStyle : 'text-2')}>{reason.name}</Text>
                  {isChosen ? <IconCheck width={20} height={20} style={css(markStyle)} /> : null}
                </Touchable>
                {isChosen ? children : null}
              </Fragment>
            )
          })}
        </View>
      </CollapseItem>
    </Card>
  ))
