import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Timeline } from '@/kit/Timeline'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'

type Props = { id?: Id | null; elapsedTime?: string | null }

/** The steps of an excavator's repair, the newest first. For a bottom sheet. */
export function ModalContentProgress({ id, elapsedTime }: Props) {
  const { data } = useRequest(Apis.excavator.repair.progressList, {
    query: { id },
    refreshOnWindowFocus: true,
  })
  return (
    <View style={css({ flexShrink: 1 })}>
      {elapsedTime ? <Elapsed time={elapsedTime} /> : null}
      <ScrollArea style="max-height-400" contentContainerStyle="pa-16">
        <Timeline
          data={listOf(data)}
          renderIcon={({ index }) => (
            <View
              style={css(
                'width-12 height-12 ml-2 mt-4 rounded-6 border-2',
                index ? 'border-line-2 bg-white' : 'border-warning bg-warning',
              )}
            />
          )}
          renderContent={({ item: { typeDesc, createTime, remark }, index }) => (
            <View style="gap-4">
              <View style="row items-center justify-between gap-8">
                <Text style={css('text-500', index ? 'text-2' : 'text-warning')}>{typeDesc}</Text>
                <Text style={css('text-12', index ? 'text-2' : 'text-warning')}>{createTime}</Text>
              </View>
              {remark ? <Text style="text-12 text-2">{remark}</Text> : null}
            </View>
          )}
        />
      </ScrollArea>
      <View style="row pa-12">
        <Button size="xxl" onPress={() => eventEmitter.emit('hide:modal')}>
          知道了
        </Button>
      </View>
    </View>
  )
}

const Elapsed = ({ time }: { time: string }) => (
  <Banner Icon={IconClockCircle}>
    工单完成总耗时：<Text style="text-13 text-warning text-500">{time}</Text>
  </Banner>
)
