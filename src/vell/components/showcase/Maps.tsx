/*
 * Renders a scrolling page of address and date fields, two ways to identify a machine, five fixed
 * map scenes and a position picker. The scan button and the code input modal both hand their
 * result to the same callback, which writes the text beside the buttons. The map cards are drawn
 * from a constant table and hold no state here, while the picker reports back through its own
 * address state. Nothing on the page is submitted.
 */
import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor } from '@/kit/form/types'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { leaveSearch } from '@/services/deviceSearch'
import type { ScanResult } from '@/services/deviceSearch'
import { MapPicker } from '../business/map/MapPicker'
import { MapView } from '../business/map/MapView'
import type { Scene, SceneData } from '../business/map/scenes'
import { QRCodeScanner } from '../business/scanner/QRCodeScanner'
import { SelfCodeInputModal } from '../business/scanner/SelfCodeInputModal'
import type { SelfCodeInputHandle } from '../business/scanner/SelfCodeInputModal'

/**
 * Shared by the map table and by the picker as its starting position, so moving this point also
 * changes the distances that the card titles promise.
 */
const site = { latitude: 30.5057, longitude: 114.3984 }
const depot = { latitude: 30.6361, longitude: 114.1326 }

const fields: FieldDescriptor[] = [
  { type: 'group' },
  { name: 'address', label: '工程地址', type: 'pickerAddress' },
  { name: 'city', label: '城市', type: 'pickerCity' },
  { name: 'region', label: '地区', type: 'pickerRegion' },
  { name: 'time', label: '进场时间', type: 'pickerDateTime', minuteInterval: 30 },
  { name: 'day', label: '签约日期', type: 'pickerDateTime', mode: 'date', format: 'YYYY-MM-DD' },
  { type: 'group' },
]

/**
 * Titles serve as React keys and must stay distinct; the scene cannot do that job because
 * view_region occurs twice. The titles also state distances that depend on the coordinates:
 * 30.509/114.401 lies roughly 0.44 km from the site, and 30.6/114.33 roughly 12 km. The locateTime
 * is taken once, when the module loads, not at each render.
 */
const maps: { scene: Scene; title: string; data: SceneData }[] = [
  {
    scene: 'delivery',
    title: '运输中',
    data: {
      from: depot,
      to: site,
      car: { latitude: 30.58, longitude: 114.27, extra: { eta: '预计 40 分钟' } },
    },
  },
  {
    scene: 'normal',
    title: '相距不足 1 公里',
    data: { from: site, to: { latitude: 30.509, longitude: 114.401 } },
  },
  {
    scene: 'pick_address',
    title: '可拖动标记',
    data: {
      target: {
        ...site,
        extra: {
          onlineStatus: 'ONLINE',
          batteryLevel: 0,
          engineMode: 1,
          poiName: '光谷广场',
          locateTime: Date.now(),
        },
      },
    },
  },
  {
    scene: 'view_region',
    title: '打卡范围内',
    data: { target: { latitude: 30.512, longitude: 114.405 }, region: site },
  },
  {
    scene: 'view_region',
    title: '离工程 12 公里',
    data: { target: { latitude: 30.6, longitude: 114.33 }, region: site },
  },
]

export function Maps() {
  const selfCode = useRef<SelfCodeInputHandle>(null)
  const [machine, setMachine] = useState('')
  // A missing boundData and a null selfNo both end in the unbound text. Navigation goes back only
  // if the result carries a sourceComponent; without one the page stays as it is and only the text
  // changes.
  const takeMachine = ({ boundData, sourceComponent }: ScanResult) => {
    setMachine(`设备 ${boundData?.selfNo ?? '未绑定'}`)
    if (sourceComponent) void leaveSearch.back()
  }
  // Reuses takeMachine, so a result from the modal is shown exactly like one from the scanner.
  const exit = { scene: 'EXIT_FIELD_CHECKING', extra: {}, onSuccess: takeMachine }
  // Undefined until the first pick. The placeholder stands in for undefined and null, but an empty
  // string would be shown as it is.
  const [address, setAddress] = useState<string | null>()
  return (
    <ScrollArea>
      <SchemaForm fields={fields} />
      <View style="row items-center gap-12 mh-12 mt-12">
        <Button onPress={() => QRCodeScanner.scan({ onSuccess: takeMachine })}>扫码</Button>
        <Button type="secondary" onPress={() => selfCode.current?.show(exit)}>
          退场验机
        </Button>
        <Text style="flex-1 text-14">{machine}</Text>
      </View>
      <SelfCodeInputModal ref={selfCode} />
      {maps.map(({ scene, title, data }) => (
        <Card key={title} style="pa-0 hidden">
          <Text style="text-14 text-500 pa-12">{title}</Text>
          <MapView scene={scene} data={data} style={css('flex-none height-240')} />
        </Card>
      ))}
      <Card style="pa-0 hidden height-560">
        <Text numberOfLines={1} style="text-14 text-500 pa-12">
          {address ?? '选择位置'}
        </Text>
        <MapPicker defaultPosition={site} onChange={({ value }) => setAddress(value.fullAddress)} />
      </Card>
    </ScrollArea>
  )
}
