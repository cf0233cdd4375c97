/*
 * Builds the footer of buttons for a managed machine: put on the shelf, take off, report a fault,
 * open the related order. The machine's codes and the user's authority decide which appear; with
 * none left there is no footer. Both shelf moves submit with the same follow-up, an event for the
 * device list and `onMoved` to renew the page.
 */
import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import { RecordButton } from '@/kit/RecordButton'
import { Footer } from '@/kit/Footer'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { DeviceInstance } from '@/services/apis/types'
import { AUTH } from '@/services/constants'
import type { ScreenNavigation } from '@/services/routes'

/**
 * Values of `statusCode`: 27 offers 上架 and 2 offers 下架. Other codes offer neither, so the two
 * buttons cannot appear together.
 */
const shelf = { on: 2, off: 27 }
/**
 * The same code that `InstancePage` labels 借出; the two must be kept in step.
 */
const lentOut = 2

type Props = { machine: DeviceInstance; navigation: ScreenNavigation; onMoved: () => unknown }

/** What may be done with a machine: on and off the shelf, a repair, its order. */
export function MachineActions({ machine, navigation, onMoved }: Props) {
  const { id: deviceInstanceId, statusCode, lendDeviceCode, canRepair, deviceFulfillmentInfo } = machine
  const { checkAuthority } = useAuth()
  // Spread into or passed to both submits, so a change here affects both directions.
  const then = { events: ['refresh:list:device' as const], renew: onMoved }
  const { submit: putOn } = useSubmit(Apis.device.upShelves, {
    ...then,
    success: '上架后设备状态更新，可被使用',
  })
  const { submit: takeOff } = useSubmit(Apis.device.downShelves, then)

  // A machine that is lent out cannot be moved even by someone with the authority.
  const mayMove = checkAuthority('DEVICE_SHELVES') && lendDeviceCode !== lentOut
  // Without authority for orders the id is dropped. That hides the order button and also makes the
  // repair button primary, as it is then not placed beside an order button.
  const orderId = checkAuthority(AUTH.order.order.tab.value)
    ? deviceFulfillmentInfo?.customerOrderId
    : undefined
  // Taking off asks first because the machine can then no longer be dispatched; putting on submits
  // straight away.
  const askToTakeOff = () =>
    Modal.confirm({
      title: '下架后设备将不可调度，确认将设备下架?',
      onConfirm: () => void takeOff({ deviceInstanceId }),
    })

  // Conditions that fail leave null, undefined or false in the array; filtering them out makes
  // `length` the number of real buttons.
  const buttons = [
    mayMove && statusCode === shelf.off ? (
      <RecordButton key="on" size="xxl" onPress={() => void putOn({ deviceInstanceId })}>
        上架
      </RecordButton>
    ) : null,
    mayMove && statusCode === shelf.on ? (
      <RecordButton key="off" size="xxl" onPress={askToTakeOff}>
        下架
      </RecordButton>
    ) : null,
    canRepair ? (
      <Button
        key="repair"
        size="xxl"
        type={orderId ? 'tertiary' : 'primary'}
        onPress={() =>
          navigation.push('/single-webview', { uri: `/v2/pages/repair/create?id=${deviceInstanceId}` })
        }
      >
        报修
      </Button>
    ) : null,
    orderId ? (
      <Button
        key="order"
        size="xxl"
        onPress={() => navigation.push('/order/sign-order-detail', { id: orderId })}
      >
        关联订单
      </Button>
    ) : null,
  ].filter(Boolean)
  return buttons.length ? <Footer style="row">{buttons}</Footer> : null
}
