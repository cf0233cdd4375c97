import { useRef } from 'react'
import type { SchemaFormProps } from '@/kit/form/SchemaForm'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import { ANSWER_SCOPE } from './answerTypes'
import { OnContentFormList } from './OnContentFormList'
import { OnItemForm } from './OnItemForm'
import { StepInfo } from './StepInfo'
import type { CheckStep } from './types'

/** Everything else goes to the form of the answer, whose handle this is. */
type Props = Omit<SchemaFormProps, 'fields'> & { item: CheckStep }

/** One step of an inspection: what to check, and the answer. */
export function BaseStep({ item, ...props }: Props) {
  const scrollRef = useRef<ScrollAreaHandle>(null)
  if (item.answerScope === ANSWER_SCOPE.ON_CONTENT) {
    return (
      <View style="flex-1">
        <ScrollArea ref={scrollRef} style="flex-1 bg-white">
          <OnContentFormList showCheckRule scrollRef={scrollRef} item={item} {...props} />
        </ScrollArea>
      </View>
    )
  }
  return (
    <View style="flex-1">
      <ScrollArea style="flex-1 min-height-160 bg-white">
        <StepInfo item={item} />
      </ScrollArea>
      {/* Shrinks on small phones, which have no room for both the explanation and the answer. */}
      <ScrollArea ref={scrollRef} style={{ flexGrow: 0, flexShrink: 1 }}>
        <OnItemForm scrollRef={scrollRef} item={item} {...props} />
      </ScrollArea>
    </View>
  )
}
