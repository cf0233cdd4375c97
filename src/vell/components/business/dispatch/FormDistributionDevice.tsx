import { Badge } from '@/kit/Badge'
import { View } from '@/kit/View'
import type { AvailableDevice } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import type { PickerProps } from '../fields/usePicking'
import { framed } from '../fields/FormItem'
import { AssignDevicePicker } from './AssignDevicePicker'
import type { DeviceQuery, TakenDevices } from './availableDevices'
import { SheetField } from './SheetField'

type Props = PickerProps<AvailableDevice> & DeviceQuery & { title?: string; hasSelected?: TakenDevices }

function DistributionDevice({ value, onChange, title, disabled, 'aria-label': label, ...query }: Props) {
  const device = value?.deviceInstanceId == null ? undefined : value
  return (
    <SheetField<AvailableDevice>
      title={title}
      text={device?.factoryNo}
      disabled={disabled}
      aria-label={label}
      badges={
        <View style="row gap-4 ml-8">
          {device?.coordination ? (
            <Badge size="sm" color="purple">
              外协
            </Badge>
          ) : null}
          {device?.preDevice ? (
            <Badge size="sm" color="purple">
              意向设备
            </Badge>
          ) : null}
        </View>
      }
      onAnswer={(chosen) => {
        // Choosing the same machine again changes nothing: the user may have corrected where it is fetched.
        if (!isSameId(chosen.deviceInstanceId, device?.deviceInstanceId)) onChange?.({ value: chosen })
      }}
    >
      {(channel) => <AssignDevicePicker {...query} defaultValue={device} eventType={channel} />}
    </SheetField>
  )
}

/** The machine that goes for one line of a notice. */
export const FormDistributionDevice = framed(DistributionDevice)
