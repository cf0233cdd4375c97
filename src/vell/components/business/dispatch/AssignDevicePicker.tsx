import { useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { IconCheck } from '@/kit/icons/IconCheck'
import { List } from '@/kit/List'
import { PanelFooter } from '@/kit/PanelFooter'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { AvailableDevice } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import type { Channel } from '@/services/events'
import { isSameId } from '@/services/isSameId'
import { DeviceTags } from '../machine/DeviceTags'
import { availableDevices } from './availableDevices'
import type { DeviceQuery, TakenDevices } from './availableDevices'

type Props = DeviceQuery & {
  hasSelected?: TakenDevices
  defaultValue?: AvailableDevice | null
  /** The choice is emitted by this name. */
  eventType: Channel<AvailableDevice | null | undefined>
}

/** The machines that could go to a site, to choose one. */
export function AssignDevicePicker({ defaultValue, eventType, hasSelected, ...query }: Props) {
  const [chosen, setChosen] = useState(defaultValue)
  // Made once for each opening, since it remembers where each page of machines begins.
  const [load] = useState(() => availableDevices(hasSelected, defaultValue?.deviceInstanceId))
  const chosenId = chosen?.deviceInstanceId

  return (
    <View style={css({ flexShrink: 1, flexGrow: 1 })}>
      <List
        style={css('max-height-500', { flexShrink: 1 })}
        contentContainerStyle="ph-16"
        query={query}
        onRequest={load}
        keyExtractor={({ deviceInstanceId }) => String(deviceInstanceId)}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={<Empty>该型号暂无可进场的设备</Empty>}
        renderItem={({ item }) => (
          <DeviceRow
            device={item}
            isChosen={isSameId(item.deviceInstanceId, chosenId)}
            onPress={() => setChosen(item)}
          />
        )}
      />
      <PanelFooter>
        <Button size="xxl" disabled={chosenId == null} onPress={() => eventEmitter.emit(eventType, chosen)}>
          提交
        </Button>
      </PanelFooter>
    </View>
  )
}

type RowProps = { device: AvailableDevice; isChosen: boolean; onPress: () => void }

function DeviceRow({ device, isChosen, onPress }: RowProps) {
  const { factoryNo, qrcodeNo, coordination, tags, fullAddress, distance } = device
  const code = qrcodeNo && !coordination ? `(${qrcodeNo})` : ''
  return (
    <Touchable role="radio" aria-checked={isChosen} style="row items-center pv-12" onPress={onPress}>
      <View style="flex-1 gap-4">
        <Text style="text-16 text-500">{`${factoryNo ?? '-'}${code}`}</Text>
        <DeviceTags data={tags} />
        <Text style="text-12 text-2">{`详细地址: ${fullAddress || '-'}`}</Text>
        <Text style="text-12 text-2">
          {`距项目地: ${Number(distance) ? distance : '-'} km`}
          <Text style="text-10 text-3"> 直线距离</Text>
        </Text>
      </View>
      <View style="width-20 ml-12">
        {isChosen ? <IconCheck width={20} height={20} style={css('text-primary')} /> : null}
      </View>
    </Touchable>
  )
}
