import { useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useRequest } from '@/kit/hooks/useRequest'
import { PanelFooter } from '@/kit/PanelFooter'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { LoadContact } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import type { Channel } from '@/services/events'
import { listOf } from '@/services/listOf'
import { store } from '@/services/store'

type Props = {
  selected?: LoadContact | null
  /** The choice is emitted by this name. */
  eventType: Channel<LoadContact | null | undefined>
}

export const contactText = (name?: string | null, phone?: string | null) =>
  [name, phone].filter(Boolean).join(' ')

const loadContacts = async () =>
  listOf(await Apis.distribution.getContacts({ merchantId: store.state.userExtra?.merchantId }))

/** The people who load the merchant's machines, to choose one. */
export function LoadContactsPicker({ selected, eventType }: Props) {
  const [chosen, setChosen] = useState(selected)
  const { data, phase, refresh } = useRequest(loadContacts)
  return (
    <View style={css({ flexShrink: 1, flexGrow: 1 })}>
      <ScrollArea style={css('max-height-500', { flexShrink: 1 })} contentContainerStyle="ph-16 pv-8">
        {data?.length ? null : <EmptyStatus phase={phase} retry={refresh} />}
        <Selector
          appearance="list"
          labelKey="userName"
          valueKey="userId"
          options={data}
          value={chosen?.userId}
          onChange={({ data }) => setChosen(data)}
        >
          {({ item, checked }) => (
            <View style="height-52 justify-center">
              <Text style={css('text-16', checked && 'text-primary')}>
                {contactText(item.userName, item.contactsPhone)}
              </Text>
            </View>
          )}
        </Selector>
      </ScrollArea>
      <PanelFooter>
        <Button size="xxl" onPress={() => eventEmitter.emit(eventType, chosen)}>
          提交
        </Button>
      </PanelFooter>
    </View>
  )
}
