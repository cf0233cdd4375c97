import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { LocationPicker } from '../business/map/LocationPicker'

const location = {
  lat: 30.512,
  lng: 114.405,
  districtName: '洪山区',
  address: '关山大道 332 号保利时代 K18 地块',
}

const states = {
  打卡范围内: { location, target: { lat: 30.5057, lng: 114.3984 } },
  打卡范围外: { location, target: { lat: 30.6, lng: 114.33 } },
  没有打卡地点: { location },
  还没有位置: {},
  找不到位置: { location: null },
  没有权限: { canLocate: false },
}

export function Locations() {
  return (
    <ScrollArea>
      {Object.entries(states).map(([title, state]) => (
        <View key={title}>
          <Text style="text-12 text-3 mh-12 mt-16">{title}</Text>
          <LocationPicker hasBanner canLocate refresh={() => undefined} {...state} />
        </View>
      ))}
    </ScrollArea>
  )
}
