import { useState } from 'react'
import { SheetContent } from '@/components/business/screen/SheetContent'
import { Badge } from '@/kit/Badge'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Phase } from '@/kit/ListStatus'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { RepairDispatchCandidate } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'

type Props = {
  data: RepairDispatchCandidate[]
  /** Of the request that brings the candidates. */
  phase: Phase
  retry: () => void
  /** Who has the order now. */
  defaultValue?: RepairDispatchCandidate
  onConfirm: (candidate: RepairDispatchCandidate) => void
}

const Mark = ({ children }: { children: string }) => (
  <Badge size="sm" color="orange">
    {children}
  </Badge>
)

/** Who is to repair. */
export function ModalContentDispatch({ data, phase, retry, defaultValue, onConfirm }: Props) {
  const [tapped, setTapped] = useState<RepairDispatchCandidate>()
  const chosen = tapped ?? defaultValue
  const shown = data.find(({ id }) => isSameId(id, chosen?.id))
  return (
    <SheetContent waits disabled={!chosen} onPress={() => chosen && onConfirm(chosen)}>
      {data.length ? (
        <Selector
          appearance="list"
          aria-label="维修派工"
          options={data}
          labelKey="name"
          valueKey="id"
          value={shown?.id}
          onChange={({ item }) => setTapped(item)}
        >
          {({ item: { name, currentUser, storeId }, checked }) => (
            <View style="row items-center gap-8">
              <Text numberOfLines={1} style={css('text-16 text-500', checked && 'text-primary')}>
                {name || '-'}
              </Text>
              {currentUser ? <Mark>本人</Mark> : null}
              {storeId ? <Mark>维修商</Mark> : null}
            </View>
          )}
        </Selector>
      ) : (
        <EmptyStatus phase={phase} retry={retry} empty={<Empty>暂无可派工的人员</Empty>} />
      )}
    </SheetContent>
  )
}
