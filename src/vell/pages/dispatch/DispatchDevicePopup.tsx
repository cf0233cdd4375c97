import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { AmountStepper } from '@/components/business/fields/AmountStepper'
import { PanelFooter } from '@/kit/PanelFooter'
import { Button } from '@/kit/Button'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Toast } from '@/services/overlays'
import type { DispatchWorkOrder, JobRoom } from './vehicles'

type Task = {
  order: DispatchWorkOrder
  devices: JobRoom[]
  /** Gets the vehicle with its new tasks. */
  onSuccess: (vehicle: DispatchWorkOrder) => void
}

export type DispatchDeviceHandle = { show: (task: Task) => void; hide: () => void }

/** Says how many machines of each type a vehicle takes. */
export function DispatchDevicePopup({ ref }: { ref?: Ref<DispatchDeviceHandle> }) {
  const sheet = useRef<ModalHandle>(null)
  const [task, setTask] = useState<Task>()
  const [counts, setCounts] = useState<number[]>([])
  const devices = task?.devices ?? []

  const hide = () => sheet.current?.hide()
  useImperativeHandle(ref, () => ({
    hide,
    show(next) {
      setTask(next)
      setCounts(next.devices.map(({ currentNum }) => currentNum))
      sheet.current?.show()
    },
  }))

  const confirm = () => {
    if (!counts.some(Boolean)) return Toast.show('还未指派任何设备')
    const dispatchJobs = devices.flatMap(({ deviceCustomerSellitemId, deviceName }, index) => {
      const dispatchNum = counts[index]
      return dispatchNum ? [{ deviceCustomerSpuId: deviceCustomerSellitemId, dispatchNum, deviceName }] : []
    })
    task?.onSuccess({ ...task.order, dispatchJobs })
  }

  return (
    <ModalBottom ref={sheet} title="指派设备" viewStyle="min-height-0">
      <ScrollArea style="flex-auto">
        {devices.map(({ deviceName, maxNum }, index) => (
          <View key={index} style="ph-16 pv-12">
            <AmountStepper
              label={
                <Text style="text-14">
                  {deviceName || '-'} <Text style="text-600 text-din">{`x${maxNum}`}</Text>
                </Text>
              }
              aria-label={deviceName ?? undefined}
              min={0}
              max={maxNum}
              value={counts[index]}
              onChange={({ value }) =>
                setCounts(counts.map((count, at) => (at === index ? (value ?? 0) : count)))
              }
            />
          </View>
        ))}
      </ScrollArea>
      <PanelFooter>
        <Button size="xxl" onPress={confirm}>
          完成
        </Button>
      </PanelFooter>
    </ModalBottom>
  )
}
