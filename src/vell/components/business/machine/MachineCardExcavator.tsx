/*
 * Draws a card with the machine's name, inspection state, tags and number, and puts the caller's
 * children under the number. There are two places to press, the card as a whole and the tile with
 * the number, and each has its own handler. The tile's chevron shows as soon as either handler is
 * given.
 */
import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { LabelValue } from '@/kit/LabelValue'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { ExcavatorDevice } from '@/services/apis/types'
import { DeviceTags } from './DeviceTags'
import { DeviceTag } from './InspectionBadge'

type Props = {
  skuName?: string | null
  /**
   * These are separate from the mark beside the number, which comes from `device.coordination`.
   * The same word can therefore appear in both places.
   */
  tags?: (string | null)[] | null
  isInspected: boolean
  /**
   * Two fields are enough, so callers need not have a full device record; without a device the
   * number reads '-'.
   */
  device?: Pick<ExcavatorDevice, 'factoryNo' | 'coordination'> | null
  /**
   * Besides making the card pressable, this tints the tile with the number. A card that has only
   * `onPressNumber` keeps the tile plain.
   */
  onPress?: () => unknown
  /** Leaves the rest of the card to what else can be pressed there. */
  onPressNumber?: () => unknown
  /** Under the machine's number. */
  children?: ReactNode
  style?: StylePart
}

/** One machine of an excavator merchant's notice, and whether it was inspected. */
export function MachineCardExcavator(props: Props) {
  const { skuName, tags, isInspected, device, onPress, onPressNumber, children, style } = props
  return (
    <Card style={css('gap-12', style)} throttleTime={300} onPress={onPress}>
      <View style="row items-start gap-8">
        <Text style="flex-1 text-16 text-500">{skuName || '-'}</Text>
        <Text style={css('flex-none text-14 text-500', isInspected ? 'text-success' : 'text-warning')}>
          {isInspected ? '已验机' : '未验机'}
        </Text>
      </View>
      <DeviceTags data={tags} striking={['外协']} />
      <Separator />
      <Tile
        style={css('row items-center gap-8', onPress && 'bg-brand-5')}
        throttleTime={300}
        onPress={onPressNumber}
      >
        <LabelValue
          style="flex-1"
          label="设备编号"
          labelWidth={58}
          labelStyle="text-12"
          value={
            <View style="row items-center gap-8">
              <Text style={css('text-12 text-500', { flexShrink: 1 })}>{device?.factoryNo || '-'}</Text>
              {device?.coordination ? <DeviceTag>外协</DeviceTag> : null}
            </View>
          }
        />
        {onPress || onPressNumber ? <Chevron /> : null}
      </Tile>
      {children}
    </Card>
  )
}
