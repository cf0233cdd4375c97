import { useState } from 'react'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { useAsking } from '@/components/business/fields/useAsking'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { DemandLine, SpuNode } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'
import { typeOf, wanted, withLine, without } from './cart'
import type { Cart } from './cart'
import { LineCard } from './parts/LineCard'
import { MachinePicker } from './parts/MachinePicker'

/** Puts together the machines that a customer wants: one line for each type. */
export default function DevicePicker({ navigation, route }: ScreenProps<'/device/picker'>) {
  const { defaultValue, defaultVisible, isBusiness, projectId } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.device.enableTreeSpu)
  const [cart, setCart] = useState<Cart>(defaultValue ?? {})
  const [held, setHeld] = useState(cart)
  const answer = useAnswer(navigation)
  const tree = listOf(data)

  const ask = useAsking('change:device-form', ({ value }) => {
    if (!value) return
    setCart((old) => withLine(old, value, tree))
    // A line that the field holds is changed there too, whether or not the cart is saved.
    if (!held[String(value.spuId)]) return
    const changed = withLine(held, value, tree)
    setHeld(changed)
    eventEmitter.emit('change:device', changed)
  })

  const openLine = (type: SpuNode, line?: DemandLine) => {
    ask()
    navigation.navigate('/device/form', {
      screen: 'standard',
      spu: type,
      defaultValue: line,
      isBusiness,
      projectId,
    })
  }

  return (
    <MachinePicker
      tree={tree}
      phase={phase}
      onRetry={refresh}
      cart={cart}
      startsOpen={defaultVisible}
      nameOf={({ name }) => name}
      countOf={({ id }) => numberOf(cart[String(id)]?.num)}
      onChoose={(type) => openLine(type, cart[String(type.id)])}
      renderLine={(line, key) => (
        <LineCard
          line={line}
          type={typeOf(tree, line)}
          hasPrices={isBusiness}
          onChange={(changed) => setCart((old) => ({ ...old, [key]: changed }))}
          onRemove={() => setCart((old) => without(old, key))}
          onOpen={() => openLine(typeOf(tree, line), line)}
        />
      )}
      onSave={() => answer('change:device', wanted(cart))}
    />
  )
}
