import { useState } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import { constants } from '@/services/constants'
import type { Channel } from '@/services/events'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { findType, totalOf, wanted, without, withTerms } from './cart'
import type { Cart, TermsAnswer } from './cart'
import { MachinePicker } from './parts/MachinePicker'
import { TermsCard } from './parts/TermsCard'
import { firstSkuOf } from './terms'

const query = {
  bizGroupCode: constants.common.businessGroup.RENTALS,
  bizTypeCode: constants.common.businessType.EXCAVATOR,
}

/** Puts together the excavators that a customer wants: one line for each set of terms. */
export default function DevicePickerExcavator({ navigation, route }: ScreenProps<'/device/picker'>) {
  const { defaultValue, defaultVisible, eventType, ...passed } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.device.enableTreeSpu, { query })
  const [cart, setCart] = useState<Cart>(defaultValue ?? {})
  // A channel of this screen's own: only the forms that it opens can answer on it.
  const [terms] = useState((): Channel<TermsAnswer> => ({}))
  const answer = useAnswer(navigation)
  const tree = listOf(data)
  const lines = Object.values(cart)

  useEvent(terms, (answered) => setCart((old) => withTerms(old, answered)))

  return (
    <MachinePicker
      tree={tree}
      phase={phase}
      onRetry={refresh}
      needsTree
      cart={cart}
      startsOpen={defaultVisible}
      nameOf={(type) => firstSkuOf(type)?.machineType || type.name}
      countOf={({ id }) => totalOf(lines.filter(({ spuId }) => isSameId(spuId, id)))}
      onChoose={(spu, { id: categoryId, name: categoryName }) =>
        navigation.push('/device/form@excavator', {
          ...passed,
          eventType: terms,
          categoryId,
          categoryName,
          spu,
        })
      }
      renderLine={(line, key) => (
        <TermsCard
          line={line}
          onChange={(changed) => setCart((old) => ({ ...old, [key]: changed }))}
          onRemove={() => setCart((old) => without(old, key))}
          onOpen={() =>
            navigation.push('/device/form@excavator', {
              ...passed,
              eventType: terms,
              spu: findType(tree, line.spuId)?.type,
              defaultValue: line,
              index: key,
            })
          }
        />
      )}
      onSave={() => (eventType ? answer(eventType, wanted(cart)) : navigation.goBack())}
    />
  )
}
