import { useState } from 'react'
import type { Ref } from 'react'
import { SheetContent } from '@/components/business/screen/SheetContent'
import { Badge } from '@/kit/Badge'
import { css } from '@/kit/css'
import { useRequest } from '@/kit/hooks/useRequest'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { EmptyStatus } from '@/kit/ListStatus'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ReorganizeProcessor } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { Toast } from '@/services/overlays'

type Props = { onConfirm: (processor: ReorganizeProcessor) => void }

const title = '选择维修交付'

function Processors({ onConfirm }: Props) {
  const { data, phase, refresh } = useRequest(Apis.reorganizedOrder.processorList)
  const [chosen, setChosen] = useState<ReorganizeProcessor>()
  const processors = listOf(data)
  return (
    <SheetContent
      waits
      disabled={!chosen}
      onPressDisabled={() => Toast.show('请选择维修交付人')}
      onPress={() => chosen && onConfirm(chosen)}
    >
      {processors.length ? (
        <Selector
          appearance="list"
          aria-label={title}
          options={processors}
          labelKey="name"
          valueKey="processorUid"
          value={chosen?.processorUid}
          onChange={({ item }) => setChosen(item)}
        >
          {({ item: { name, isCurrentUser, waitHandleCount }, checked }) => (
            <View style="row items-center gap-8">
              <Text numberOfLines={1} style={css('text-16 text-600', checked && 'text-primary')}>
                {name || '-'}
              </Text>
              {isCurrentUser ? (
                <Badge size="sm" color="orange" type="pure">
                  本人
                </Badge>
              ) : null}
              {numberOf(waitHandleCount) > 0 ? (
                <Text style="text-12 text-2">{`待处理：${waitHandleCount}单`}</Text>
              ) : null}
            </View>
          )}
        </Selector>
      ) : (
        <EmptyStatus phase={phase} retry={refresh} />
      )}
    </SheetContent>
  )
}

/** To whom a ticket goes. Each opening asks anew who has how much to do. */
export const DispatchModal = ({ ref, onConfirm }: Props & { ref?: Ref<ModalHandle> }) => (
  <ModalBottom ref={ref} title={title}>
    <Processors onConfirm={onConfirm} />
  </ModalBottom>
)
