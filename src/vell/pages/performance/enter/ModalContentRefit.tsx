/*
 * Shows the refit items on offer, grouped by type, as price tiles that can be ticked. Ticks stay
 * in local state until the button hands the whole list to onConfirm and emits the event that
 * closes the sheet. Closing it any other way tells the caller nothing.
 */
import { useState } from 'react'
import { PanelFooter } from '@/kit/PanelFooter'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, RefitItem } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { withRefit } from './refits'

/**
 * onConfirm receives the complete new choice, not the difference from defaultValue.
 */
type Props = {
  orderId: HeldId
  defaultValue?: RefitItem[] | null
  onConfirm: (chosen: RefitItem[]) => void
}

/** Offers what can be changed about a machine before it leaves the yard. For a sheet, which it closes. */
export function ModalContentRefit({ orderId, defaultValue, onConfirm }: Props) {
  // defaultValue is read at mount only; a later change of the prop does not reach an open choice.
  const [chosen, setChosen] = useState(() => listOf(defaultValue))
  // Fetched again when the window regains focus. The ticks are separate state, so new data does
  // not reset them.
  const { data, phase, refresh } = useRequest(Apis.performance.enter.getRefitStopper, {
    query: { bizId: orderId },
    refreshOnWindowFocus: true,
  })
  // An empty list covers loading, failure and a reply without types alike; the phase tells
  // EmptyStatus which one to show.
  const types = listOf(data?.refitStopperVOList)
  return (
    <>
      <ScrollArea style="max-height-360" contentContainerStyle="pa-12 gap-16">
        {types.length ? null : <EmptyStatus phase={phase} retry={refresh} />}
        {types.map((type, typeIndex) => (
          <View key={type.refitTypeCode ?? typeIndex} role="group" style="gap-8">
            <Text style="text-16 text-500">{type.refitTypeName}</Text>
            <View style="row wrap gap-12">
              {listOf(type.refitList).map((item, index) => {
                // Both codes have to match: with item 1 chosen under type A, an item 1 under type
                // B stays unticked.
                const isChosen = chosen.some(
                  ({ refitTypeCode, refitItemCode }) =>
                    refitTypeCode === type.refitTypeCode && refitItemCode === item.refitItemCode,
                )
                const tint = isChosen ? 'text-primary' : 'text-1'
                return (
                  <Touchable
                    key={item.refitItemCode ?? index}
                    role="checkbox"
                    aria-checked={isChosen}
                    style={css(
                      'width-160 min-height-42 ph-8 pv-4 rounded-4 border-1 row items-center justify-between gap-4',
                      isChosen ? 'bg-brand-5 border-primary' : 'bg-fill-1 border-fill-1',
                    )}
                    onPress={() => setChosen(withRefit(chosen, type, item))}
                  >
                    <Text numberOfLines={2} style={css('flex-1 text-12', tint)}>
                      {item.refitItemDisplayName}
                    </Text>
                    <Text style={css('text-12', tint)}>{`￥${item.interiorWarehouseRefitPrice ?? 0}`}</Text>
                  </Touchable>
                )
              })}
            </View>
          </View>
        ))}
      </ScrollArea>
      <PanelFooter>
        <Button
          size="xxl"
          disabled={!chosen.length && !listOf(defaultValue).length}
          onPress={() => {
            // An empty list gets here only if the line had refits before: the button is disabled
            // when there is nothing chosen and nothing to remove. Confirming after unticking
            // everything thus clears the earlier choice.
            onConfirm(chosen)
            eventEmitter.emit('hide:modal')
          }}
        >
          确认
        </Button>
      </PanelFooter>
    </>
  )
}
