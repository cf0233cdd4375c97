import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import type { Ref } from 'react'
import { PanelFooter } from '@/kit/PanelFooter'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { IconCheck } from '@/kit/icons/IconCheck'
import { IconChevronLeft } from '@/kit/icons/IconChevronLeft'
import { IconClose } from '@/kit/icons/IconClose'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { noteChange } from '@/kit/touch/strayPress'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { isSameId } from '@/services/isSameId'
import { showFailure } from '@/services/overlays'
import { underLoading } from '@/services/underLoading'
import { carSteps } from './carSteps'
import type { CarOption } from './carSteps'
import type { DispatchWorkOrder } from './vehicles'

export type AddCarHandle = {
  /** With `defaultData` that vehicle is changed, else a new one is chosen. */
  show: (options?: { defaultData?: DispatchWorkOrder }) => void
  hide: () => void
}

type Props = { ref?: Ref<AddCarHandle>; onSubmit: (vehicle: DispatchWorkOrder) => unknown }

/** Chooses a type of vehicle, then the vehicle, then who drives it. */
export function AddCarPopup({ ref, onSubmit }: Props) {
  const sheet = useRef<ModalHandle>(null)
  const [vehicle, setVehicle] = useState<DispatchWorkOrder>({})
  const [stepIndex, setStepIndex] = useState(0)
  const [options, setOptions] = useState<CarOption[][]>([])
  // Counted up when the sheet closes: a list that arrives after that is dropped.
  const showing = useRef(0)

  const load = async (next: number, chosen: DispatchWorkOrder) => {
    const current = showing.current
    const loaded = await underLoading(async () => carSteps[next]?.load(chosen)).catch(showFailure)
    if (!loaded || current !== showing.current) return
    setOptions((held) => [...held.slice(0, next), loaded])
    setStepIndex(next)
    if (!next) sheet.current?.show()
  }
  const hide = () => sheet.current?.hide()
  useImperativeHandle(ref, () => ({
    hide,
    show({ defaultData = {} } = {}) {
      setVehicle(defaultData)
      void load(0, defaultData)
    },
  }))

  // The next list comes under the thumb that has chosen in the last one.
  useLayoutEffect(noteChange, [stepIndex])

  const step = carSteps[stepIndex]
  const choose = ({ choice }: CarOption) => {
    const chosen = { ...vehicle, ...choice }
    setVehicle(chosen)
    if (carSteps[stepIndex + 1]) void load(stepIndex + 1, chosen)
  }
  const subtitle = step?.chosen(vehicle)

  return (
    <ModalBottom
      ref={sheet}
      label={step?.title}
      childrenStyle="height-350 flex-auto"
      onHide={() => void showing.current++}
    >
      <View style="row items-center min-height-56 ph-4">
        <View style="width-44">
          {stepIndex ? (
            <Button
              type="flat"
              aria-label="上一步"
              style="width-44 height-44"
              onPress={() => setStepIndex(stepIndex - 1)}
            >
              <IconChevronLeft width={22} height={22} style={css('text-1')} />
            </Button>
          ) : null}
        </View>
        <View style="flex-1 items-center">
          <Text style="text-18 text-500">{step?.title}</Text>
          {subtitle ? <Text style="text-12 text-2">{`已选：${subtitle}`}</Text> : null}
        </View>
        <Button type="flat" aria-label="关闭" style="width-44 height-44" onPress={hide}>
          <IconClose width={20} height={20} style={css('text-3')} />
        </Button>
      </View>
      <Separator />
      <ScrollArea key={stepIndex} style="flex-auto">
        {options[stepIndex]?.length ? (
          options[stepIndex].map((option, index) => {
            const isChosen = isSameId(option.id, step?.idOf(vehicle))
            return (
              <Touchable
                key={`${option.id}${index}`}
                role="radio"
                aria-checked={isChosen}
                style="row items-center min-height-48 ph-16 gap-8 border-bottom-0.5 border-line-1"
                onPress={() => choose(option)}
              >
                <Text style="text-16">{option.text || '-'}</Text>
                <Text style="flex-1 text-12 text-2">{option.note}</Text>
                {isChosen ? <IconCheck width={20} height={20} style={css('text-primary')} /> : null}
              </Touchable>
            )
          })
        ) : (
          <Empty />
        )}
      </ScrollArea>
      {stepIndex === carSteps.length - 1 ? (
        <PanelFooter>
          <Button size="xxl" disabled={!vehicle.driverId} onPress={() => void onSubmit(vehicle)}>
            完成
          </Button>
        </PanelFooter>
      ) : null}
    </ModalBottom>
  )
}
