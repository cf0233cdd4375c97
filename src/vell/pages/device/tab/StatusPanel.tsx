import { useState } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { IconQuestionCircle } from '@/kit/icons/IconQuestionCircle'
import { Modal } from '@/kit/overlays/Modal'
import type { Phase } from '@/kit/ListStatus'
import { PressBox } from '@/kit/PressBox'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { StatusCounts } from '@/services/apis/types'
import { instant } from '@/services/instant'
import { numberOf } from '@/services/numberOf'
import { omega } from '@/services/omega'
import type { StatusGroup } from './statusGroups'

const notes = [
  ['设备库存总数', '包含向其他门店拆借来的设备'],
  ['统计值后括号内数字', '该类设备中，向其他门店拆借来的设备台量'],
]

const explain = () =>
  void Modal.alert({
    title: '提示',
    text: (
      <View style="gap-12">
        {notes.map(([label, text]) => (
          <View key={label} style="gap-4">
            <Text style="text-500">{label}</Text>
            <Text style="text-2">{text}</Text>
          </View>
        ))}
      </View>
    ),
    confirmText: '我知道了',
  })

type Props = {
  groups: StatusGroup[]
  counts?: StatusCounts | null
  /** When the counts were asked for. */
  askedAt?: number
  phase: Phase
  /** Leads to a state's machines. */
  onOpen?: (status: { key: string; label: string }) => void
}

/** How many machines there are in each group of states, and in each state of the selected group. */
export function StatusPanel({ groups, counts, askedAt = 0, phase, onOpen }: Props) {
  // Fresh counts select the first group, unless the user has selected one while they were on their way.
  const [choice, setChoice] = useState({ index: 0, madeAt: 0 })
  const selected = choice.madeAt > askedAt ? choice.index : 0
  // A state that the reply leaves out counts as 0.
  const figureOf = (key: string) => ({ value: counts && numberOf(counts[key]?.count), phase })
  const lentTo = (key: string) => numberOf(counts?.[key]?.lendingIn)
  const children = groups[selected]?.children ?? []
  // States that open no list stand in columns under their groups.
  const width = onOpen ? 'flex-1' : children.length > 4 ? 'width-20%' : 'width-25%'

  const select = ({ event }: StatusGroup, index: number) => {
    setChoice({ index, madeAt: instant() })
    if (event) omega.onEvent(event)
  }
  return (
    <Card style="pt-16">
      <View style="row">
        {groups.map((group, index) => {
          const isSelected = index === selected
          const isTotal = !group.children.length
          return (
            <PressBox
              key={group.key}
              role={isTotal ? undefined : 'tab'}
              aria-selected={isTotal ? undefined : isSelected}
              throttleTime={0}
              style="flex-1 items-center gap-2 pb-8"
              onPress={isTotal ? undefined : () => select(group, index)}
            >
              {isTotal && lentTo(group.key) ? (
                <Badge floating size="xs" color="red" style="right-0 top--12">
                  含借入 {lentTo(group.key)}台
                </Badge>
              ) : null}
              <Figure
                {...figureOf(group.key)}
                style={css('text-24 text-600', isSelected && 'text-primary')}
              />
              <View style="row items-center gap-2">
                <Text style={css('text-12', isSelected ? 'text-primary' : 'text-2')}>{group.label}</Text>
                {isTotal ? (
                  <Button type="flat" aria-label="统计说明" hitSlop={12} onPress={explain}>
                    <IconQuestionCircle width={14} height={14} style={css('text-3')} />
                  </Button>
                ) : null}
              </View>
              {isSelected ? <View style={styles.pointer} /> : null}
            </PressBox>
          )
        })}
      </View>
      <View style="row bg-fill-1 rounded-8 pv-12">
        {children.map((status) => (
          <PressBox
            key={status.key}
            style={css(width, 'items-center gap-2')}
            // Its list is asked for by a name that comes with the count.
            onPress={onOpen && counts?.[status.key] ? () => onOpen(status) : undefined}
          >
            <Text style="text-16 text-500">
              <Figure {...figureOf(status.key)} style="text-16 text-500" />
              {lentTo(status.key) ? <Text style="text-12 text-2">({lentTo(status.key)})</Text> : null}
            </Text>
            <Text style="text-12 text-2">{status.label}</Text>
          </PressBox>
        ))}
      </View>
    </Card>
  )
}

const styles = css.create({
  pointer: css('absolute bottom-0', {
    width: 0,
    height: 0,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderBottomWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: '#F4F5F9',
  }),
})
