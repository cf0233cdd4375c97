import { useRef } from 'react'
import { Authenticator } from '@/components/business/session/Authenticator'
import { SlideToUnlock } from '@/components/business/screen/SlideToUnlock'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { AUTH } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { AddCarPopup } from './AddCarPopup'
import type { AddCarHandle } from './AddCarPopup'
import { DispatchDevicePopup } from './DispatchDevicePopup'
import type { DispatchDeviceHandle } from './DispatchDevicePopup'
import { OrderLines } from './OrderLines'
import { OrderSummary } from './OrderSummary'
import { useRepeatAlert } from './useRepeatAlert'
import { useVehicles } from './useVehicles'
import { VehicleCard } from './VehicleCard'
import { isSameVehicle, remainingOf, roomFor } from './vehicles'
import type { DispatchWorkOrder } from './vehicles'

/** Says which vehicles and drivers move a carrier order, and what each of them takes. */
export default function DispatchDetail({ route }: ScreenProps<'/dispatch/detail'>) {
  const { expressOrderId, isEdit, pushSource } = route.params ?? {}
  const isAgain = Boolean(isEdit)
  const plan = useVehicles(expressOrderId, isAgain)
  const { order, vehicles, phase, refresh } = plan
  const cars = useRef<AddCarHandle>(null)
  const jobs = useRef<DispatchDeviceHandle>(null)
  useRepeatAlert(order, Boolean(pushSource))

  const lines = listOf(order?.deviceCustomerSellItems)
  const isAllGiven = lines.every((line) => remainingOf(line, vehicles) <= 0)

  const { submit: takeCar } = useSubmit(async (vehicle: DispatchWorkOrder) => {
    if (vehicle.transportWorkOrderCode) {
      plan.replace(vehicle)
      Toast.show('编辑成功')
    } else {
      const noticeTicketType = order?.noticeTicketType
      const transportWorkOrderCode = await Apis.dispatch.enter.getTransportWorkOrderCode({ noticeTicketType })
      if (!transportWorkOrderCode) throw new Error('车辆添加失败，请重试')
      plan.add({ ...vehicle, storeName: order?.storeName, transportWorkOrderCode })
      Toast.show('请分配任务')
    }
    cars.current?.hide()
  })

  const takeJobs = (vehicle: DispatchWorkOrder) => {
    plan.replace(vehicle)
    jobs.current?.hide()
    const next = vehicles.map((held) => (isSameVehicle(held, vehicle) ? vehicle : held))
    if (lines.some((line) => remainingOf(line, next))) Toast.show('请分配任务')
  }
  const assign = (vehicle: DispatchWorkOrder) =>
    jobs.current?.show({ order: vehicle, devices: roomFor(vehicle, lines, vehicles), onSuccess: takeJobs })

  return (
    <Page>
      <Header title={isAgain ? '修改派车' : '前往派车'} />
      {order ? (
        <>
          <ScrollArea style="flex-1">
            {isAgain ? null : <OrderSummary order={order} />}
            <OrderLines lines={lines} vehicles={vehicles} />
            {vehicles.map((vehicle, index) => (
              <VehicleCard
                key={vehicle.transportWorkOrderCode ?? index}
                vehicle={vehicle}
                index={index}
                hasCustomer={isAgain}
                onCancel={() => plan.cancel(vehicle)}
                onEdit={() => cars.current?.show({ defaultData: vehicle })}
                onAssign={() => assign(vehicle)}
              />
            ))}
            <Button
              size="xl"
              type={vehicles.length ? 'tertiary' : 'primary'}
              style="mh-12 mt-12"
              IconLeft={IconAddCircle}
              onPress={() => cars.current?.show()}
            >
              添加运输车辆及司机
            </Button>
          </ScrollArea>
          {isAllGiven ? (
            <Authenticator code={AUTH.order.dispatch.confirm.value}>
              <Footer>
                <SlideToUnlock redo onComplete={plan.submit}>
                  {isAgain ? '确认修改' : '确认派车'}
                </SlideToUnlock>
              </Footer>
            </Authenticator>
          ) : null}
        </>
      ) : (
        <EmptyStatus phase={phase} shape="cards" retry={() => void refresh()} />
      )}
      <AddCarPopup ref={cars} onSubmit={takeCar} />
      <DispatchDevicePopup ref={jobs} />
    </Page>
  )
}
