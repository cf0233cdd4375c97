import { Fragment } from 'react'
import { MachineCardExcavator } from '@/components/business/machine/MachineCardExcavator'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorMachine } from '@/services/apis/types'
import { LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { devices } from '@/services/devices'

type Props = {
  detail: ExcavatorMachine
  toCheck?: (detail: ExcavatorMachine) => unknown
  toCheckDetail?: (detail: ExcavatorMachine) => unknown
  disabled?: boolean
  /** How the notice's machines are delivered. */
  logisticsMethods?: number | null
  style?: StylePart
}

function Transport({
  licensePlate,
  driverName,
  driverPhone,
}: NonNullable<ExcavatorMachine['deviceTmsInfo']>) {
  return (
    <View style="row items-center gap-8">
      {[licensePlate, driverName, driverPhone].map((text, index) => (
        <Fragment key={index}>
          {index ? <View style="width-1 height-12 bg-line-2" /> : null}
          <Text style="text-12 text-2">{text || '-'}</Text>
        </Fragment>
      ))}
      {driverPhone ? (
        <Button type="flat" aria-label="拨打司机电话" hitSlop={12} onPress={() => devices.tel(driverPhone)}>
          <IconPhoneFilled width={16} height={16} style={css('text-primary')} />
        </Button>
      ) : null}
    </View>
  )
}

/** An excavator that comes onto a site, to be inspected or looked up there. */
export function DeviceCard(props: Props) {
  const { detail, toCheck, toCheckDetail, disabled = false, logisticsMethods, style } = props
  const { skuName, tags, deviceInstanceInfo, deviceFmsInfo, deviceTmsInfo } = detail
  const isInspected = deviceFmsInfo?.hasChecked === true
  const open = () => (isInspected ? toCheckDetail?.(detail) : toCheck?.(detail))
  return (
    <MachineCardExcavator
      skuName={skuName}
      tags={tags}
      isInspected={isInspected}
      device={deviceInstanceInfo}
      style={style}
      onPressNumber={disabled ? undefined : open}
    >
      {logisticsMethods === LOGISTICS_METHODS_EXCAVATOR.PLATFORM.value ? (
        <Transport {...deviceTmsInfo} />
      ) : null}
    </MachineCardExcavator>
  )
}
