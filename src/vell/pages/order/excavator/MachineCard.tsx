import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { DeviceTag } from '@/components/business/machine/InspectionBadge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconMore } from '@/kit/icons/IconMore'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { ContextMenu } from '@/kit/overlays/ContextMenu'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { Amount } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { numberOf } from '@/services/numberOf'

type Word = string | null | undefined

type Props = {
  name: Word
  status: Word
  tags?: (string | null)[] | null
  factoryNo: Word
  /** The machine belongs to a partner of the merchant. */
  isPartners: boolean
  isInspected: boolean
  faults?: Amount | null
  /** The label of a machine that is still to be inspected. */
  openText: string
  /** The vehicle that carries the machine; none where the customer carries it himself. */
  vehicle?: { plate: Word; driver: Word; phone: Word } | null
  menu?: { name: string; onPress: () => void }[]
  onPress: () => unknown
}

function Result({ isInspected, faults, openText }: Pick<Props, 'isInspected' | 'faults' | 'openText'>) {
  const count = numberOf(faults)
  if (!isInspected) return <Text style="flex-none text-14 text-warning">{openText}</Text>
  return count > 0 ? (
    <Text style="flex-none text-14 text-danger">{`${count}项异常`}</Text>
  ) : (
    <Text style="flex-none text-14 text-success">设备正常</Text>
  )
}

const Line = () => <View style="width-1 height-12 bg-line-2" />

/** An excavator on its way out of the warehouse or back into it, with what its inspection found. */
export function MachineCard(props: Props) {
  const { name, status, tags, factoryNo, isPartners, vehicle, menu, onPress } = props
  return (
    <Card style="gap-12">
      <View style="row items-center gap-8">
        <Text style="flex-1 text-16 text-500">{name || '-'}</Text>
        <Text style="flex-none text-14 text-500 text-primary">{status}</Text>
        {menu?.length ? (
          <ContextMenu options={menu} theme="light">
            <View aria-label="更多" style="width-32 height-32 items-center justify-center">
              <IconMore width={20} height={20} style={css('text-2')} />
            </View>
          </ContextMenu>
        ) : null}
      </View>
      <DeviceTags data={tags} striking={['外协']} />
      <Separator />
      <Tile style="row items-center gap-8" onPress={onPress}>
        <View style="flex-1 gap-4">
          <View style="row items-center gap-4">
            <Text style="text-14 text-2">设备编号</Text>
            {isPartners ? <DeviceTag>外协</DeviceTag> : null}
          </View>
          <Text style="text-14 text-500">{factoryNo || '-'}</Text>
        </View>
        <Result {...props} />
        <Chevron />
      </Tile>
      {vehicle ? (
        <>
          <Separator />
          <View style="row items-center gap-8">
            <Text style="text-14">{vehicle.plate || '-'}</Text>
            <Line />
            <Text numberOfLines={1} style={css('text-14', { flexShrink: 1 })}>
              {vehicle.driver || '-'}
            </Text>
            <Line />
            <Text style="flex-1 text-14">{vehicle.phone || '-'}</Text>
            <Button
              type="flat"
              aria-label={`拨打${vehicle.driver ?? '司机'}电话`}
              hitSlop={12}
              onPress={() => devices.tel(vehicle.phone)}
            >
              <IconPhoneFilled width={20} height={20} style={css('text-primary')} />
            </Button>
          </View>
        </>
      ) : null}
    </Card>
  )
}
