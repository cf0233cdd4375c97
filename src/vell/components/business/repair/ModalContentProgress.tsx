import { Banner } from '@/kit/Banner'
import { css } from '@/kit/css'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { EmptyStatus } from '@/kit/ListStatus'
import { Text } from '@/kit/Text'
import { Timeline } from '@/kit/Timeline'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, RepairNode } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { SheetContent } from '../screen/SheetContent'

type Props = {
  id?: HeldId
  elapsedTime?: string | null
  /** Loads the steps; left out, those of an excavator's repair. */
  load?: (query: { id?: HeldId }) => Promise<RepairNode[] | null>
}

/** The steps of a repair, the newest first. For a bottom sheet. */
export function ModalContentProgress({ id, elapsedTime, load = Apis.excavator.repair.progressList }: Props) {
  const { data, phase, refresh } = useRequest(load, { query: { id } })
  const steps = listOf(data)
  return (
    <SheetContent head={elapsedTime ? <Elapsed time={elapsedTime} /> : null} buttonText="知道了">
      {steps.length ? (
        <Timeline
          data={steps}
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
      ) : (
        <EmptyStatus phase={phase} retry={refresh} />
      )}
    </SheetContent>
  )
}

const Elapsed = ({ time }: { time: string }) => (
  <Banner type="warning" Icon={IconClockCircle} textStyle="text-2">
    工单完成总耗时：<Text style="text-13 text-warning text-500">{time}</Text>
  </Banner>
)
