import { AmountStepper } from '@/components/business/fields/AmountStepper'
import { useAsking } from '@/components/business/fields/useAsking'
import { PickerField } from '@/components/business/fields/PickerField'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Field } from '@/kit/Field'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { useNoteRemoval } from '@/kit/touch/strayPress'
import { View } from '@/kit/View'
import type { HeldId, Id } from '@/services/apis/types'
import { push } from '@/services/context'
import { numberOf } from '@/services/numberOf'
import type { Need } from '../parts/needs'
import { pickedDestination, roomAt } from './destinations'
import type { Destination, LeavingDevice } from './destinations'

type RowProps = {
  device: LeavingDevice
  room: number
  isOpen: boolean
  onChange: (checked: boolean, num: number) => void
}

function DeviceRow({ device, room, isOpen, onChange }: RowProps) {
  const { customerSellItemName, rentingNum, borrowNum, checked = false, num = 0 } = device
  const name = customerSellItemName ?? ''
  const borrowed = numberOf(borrowNum) ? `，含${borrowNum}台借入` : ''
  const isDisabled = isOpen || room === 0
  return (
    <View style="row items-center gap-12 min-height-52">
      <Touchable
        role="checkbox"
        aria-checked={checked}
        disabled={isDisabled}
        hitSlop={{ top: 8, bottom: 8 }}
        style={css('row items-center gap-12 flex-1', isDisabled && 'opacity-0.6')}
        onPress={() => onChange(!checked, 0)}
      >
        <ChoiceMark isChecked={checked} />
        <View style="flex-1 gap-2">
          <Text style="text-500">{name}</Text>
          <Text style="text-12 text-2">{`在租${rentingNum ?? 0}台${borrowed}`}</Text>
        </View>
      </Touchable>
      {checked ? (
        <AmountStepper
          aria-label={`${name}数量`}
          value={num}
          min={0}
          max={room}
          onChange={({ value }) => onChange(true, value ?? 0)}
        />
      ) : null}
    </View>
  )
}

type Props = {
  index: number
  data: Destination
  /** The chosen places of all destinations: none is offered twice. */
  locationIds: (Id | null | undefined)[]
  noticeTicketId: HeldId
  customerOrderId: HeldId
  deviceCount: Need[]
  onLocationChange: (destination: Destination) => void
  onDeviceChange: (row: number, checked: boolean, num: number) => void
  onDelete: () => void
}

/** One place to which machines go that leave a site. */
export function ExitLocationCard(props: Props) {
  const { index, data, locationIds, noticeTicketId, customerOrderId, deviceCount } = props
  const { onLocationChange, onDeviceChange, onDelete } = props
  const { existLocation, dispatchDevices } = data
  const event = `pick:location-${index}` as const
  const label = `目的地${index + 1}`
  useNoteRemoval()
  const ask = useAsking(event, (picked) => onLocationChange(pickedDestination(picked, data)))

  const pick = () => {
    ask()
    void push('/storage-location/distribution-picker', {
      defaultValue: existLocation,
      customerOrderId,
      noticeTicketId,
      event,
      excludeIds: locationIds.filter((id, other) => id != null && other !== index) as Id[],
    })
  }

  return (
    <Card>
      <View role="group" aria-label={label} style="gap-12">
        <Field label={label} required>
          <>
            <PickerField text={existLocation?.locationName} aria-label={label} onPress={pick} />
          </>
        </Field>
        <Separator />
        <Text style="text-12 text-2">请选择退场设备</Text>
        {dispatchDevices.map((device, row) => (
          <DeviceRow
            key={row}
            device={device}
            room={roomAt(deviceCount, device)}
            isOpen={!existLocation}
            onChange={(checked, num) => onDeviceChange(row, checked, num)}
          />
        ))}
        {index ? (
          <Button type="danger-2" size="sm" style="self-end" onPress={onDelete}>
            删除
          </Button>
        ) : null}
      </View>
    </Card>
  )
}
