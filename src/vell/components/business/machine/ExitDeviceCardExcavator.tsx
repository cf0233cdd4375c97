import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { LabelValue } from '@/kit/LabelValue'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { ExitNoticeDeviceExcavator } from '@/services/apis/types'
import { DeviceTags } from './DeviceTags'
import { DeviceTag } from './InspectionBadge'

type Props = {
  detail?: ExitNoticeDeviceExcavator | null
  /** Shows what the inspection found. */
  toCheckDetail?: (detail: ExitNoticeDeviceExcavator) => unknown
  /** Inspects the machine. */
  toCheck?: (detail: ExitNoticeDeviceExcavator) => unknown
  disabled?: boolean
  style?: StylePart
}

/** A machine that leaves an excavator merchant's customer, to be inspected or looked up. */
export function ExitDeviceCardExcavator({ detail, toCheckDetail, toCheck, disabled = false, style }: Props) {
  const machine = detail ?? {}
  const { skuName, tags, hasChecked, deviceInstance } = machine
  const open = () => (hasChecked ? toCheckDetail?.(machine) : toCheck?.(machine))
  return (
    <Card style={css('gap-12', style)} throttleTime={300} onPress={disabled ? undefined : open}>
      <View style="row items-start gap-8">
        <Text style="flex-1 text-16 text-500">{skuName || '-'}</Text>
        <Text style={css('flex-none text-14 text-500', hasChecked ? 'text-success' : 'text-warning')}>
          {hasChecked ? '已验机' : '未验机'}
        </Text>
      </View>
      <DeviceTags data={tags} striking={['外协']} />
      <Separator />
      <Tile style="row items-center gap-8">
        <LabelValue
          style="flex-1"
          label="设备编号"
          labelWidth={58}
          labelStyle="text-12"
          value={
            <View style="row items-center gap-8">
              <Text style={css('text-12 text-500', { flexShrink: 1 })}>
                {deviceInstance?.factoryNo || '-'}
              </Text>
              {deviceInstance?.coordination ? <DeviceTag>外协</DeviceTag> : null}
            </View>
          }
        />
        {disabled ? null : <Chevron />}
      </Tile>
    </Card>
  )
}
