import { useState } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Button } from '@/kit/Button'
import { RecordButton } from '@/kit/RecordButton'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconAdd } from '@/kit/icons/IconAdd'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { CollectionObject } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { DebtorRow } from './parts/DebtorRow'

/** Picks whom to ask for the money that a customer owes. */
export default function DebtorPicker({ navigation, route }: ScreenProps<'/debtor/picker'>) {
  const { customerId, defaultValue } = route.params ?? {}
  const [chosenId, setChosenId] = useState(defaultValue?.id)
  const { data, phase, refresh } = useRequest(Apis.customer.getCollectionObjectList, {
    query: { id: customerId },
    refreshOnWindowFocus: true,
  })
  const customer = useRequest(Apis.customer.get, { query: { id: customerId } })
  const answer = useAnswer(navigation)

  const targets = listOf(data)
  // Until the list has loaded, the earlier choice counts.
  const chosen = (data ? targets : listOf([defaultValue])).find(({ id }) => isSameId(id, chosenId))
  const openForm = (target: CollectionObject) =>
    navigation.push('/debtor/form', {
      customerId,
      defaultValue: target,
      isHeld: isSameId(target.id, defaultValue?.id),
    })

  /** Starts the form with the customer, who is mostly the one to ask; empty when his record cannot be loaded. */
  const { submit: nameCustomer } = useSubmit(
    async () => customer.data ?? (await Apis.customer.get({ id: customerId }).catch(() => null)),
    { onDone: (known) => openForm({ name: known?.name, phone: known?.phone }) },
  )

  return (
    <Page>
      <Header />
      <View style="row pa-12 bg-white">
        <Button size="xxl" type="secondary" IconLeft={IconAdd} onPress={() => nameCustomer()}>
          手动新增催收对象
        </Button>
      </View>
      <ScrollArea style="flex-1 mt-12">
        {targets.length ? null : <EmptyStatus phase={phase} retry={refresh} />}
        {targets.map((target, index) => (
          <View key={target.id ?? index}>
            {index ? <Separator /> : null}
            <DebtorRow
              target={target}
              isChosen={target === chosen}
              onChoose={() => setChosenId(target.id)}
              onEdit={() => openForm(target)}
            />
          </View>
        ))}
      </ScrollArea>
      <Footer>
        <RecordButton
          size="xxl"
          disabled={!chosen}
          onPress={() => answer('change:debtor-picker', { value: chosen })}
        >
          确认
        </RecordButton>
      </Footer>
    </Page>
  )
}
